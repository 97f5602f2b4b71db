// Draws the kitchen's pictures and writes their templates: node game/art/kitchen/scripts/draw.mjs
import './cookware.mjs';
import './above.mjs';
import './pantry.mjs';
import './machines.mjs';
