/*
 * Defines the values by which sound effects and music are named, together with the means to list
 * them by text. ALL_SOUNDS calls the macro it is given once for each effect: here that yields the
 * enum's values, and in EnumNames<ESound>::All the pairs of value and name. An effect added to the
 * list therefore appears in both places without further work. Music has few enough tracks to be
 * written out by hand, once in the enum and once in its description, and those two must be kept in
 * step. None comes first in both enums and so has the value 0.
 */
#pragma once
#include "engine/scene/FieldTypes.h"

// Every sound effect of the game; the name is also that of its clip. There are more than can be described, so
// one list makes the values and their names.

// clang-format off
#define ALL_SOUNDS(X) \
  X(None) X(SFX_Tap) X(SFX_Win) X(SFX_Lose) X(SFX_Count_Down) X(SFX_Cat_Excited) X(SFX_Cat_Reply) \
  X(SFX_Cat_Talk) X(SFX_Sad_BG) X(SFX_Cat_Happy) X(SFX_Cat_Sad) X(SFX_Car) X(SFX_Cat_Drinking) \
  X(SFX_Cat_Talking) X(SFX_Cat_Angry) X(SFX_Cat_Crying) X(SFX_Cat_Drooling) X(SFX_Cat_Hungry) \
  X(SFX_Cat_Panicked) X(SFX_Cat_Sleepy) X(SFX_Cat_Yay) X(SFX_HPBD) X(SFX_Blender) X(SFX_Blink) \
  X(SFX_Boiling) X(SFX_BtnClick) X(SFX_Coal) X(SFX_Correct_Choice) X(SFX_Cut) X(SFX_Cut_Cutting) \
  X(SFX_Egg_Cracking) X(SFX_Fire) X(SFX_Frying) X(SFX_Juicy_Splash) X(SFX_Knife_Cutting) \
  X(SFX_Knife_Sharpening) X(SFX_Open_Cap) X(SFX_Oven) X(SFX_Oven_Click) X(SFX_Pick) X(SFX_Pick_Fruit) \
  X(SFX_Pick_Glass) X(SFX_Pick_Mental) X(SFX_Pick_up) X(SFX_Place) X(SFX_Place_Fruit) X(SFX_Place_Glass) \
  X(SFX_Place_Mental) X(SFX_Pour_Oil) X(SFX_Salt_Drop) X(SFX_Sauce_Apply) X(SFX_Stove_Btn) \
  X(SFX_WaterSpray) X(SFX_Wiping) X(SFX_Wrong_Choice) X(SFX_Steam) X(SFX_Wipping_Pot) X(SFX_Fanning) \
  X(SFX_Cut_Cake) X(SFX_Transition_Screen_1) X(SFX_Transition_Screen_2) X(SFX_Transition_Screen_3) \
  X(SFX_Transition_Screen_4) X(SFX_Donut_BottleGlassSmall) X(SFX_Donut_paper_detached_1) \
  X(SFX_Donut_WaterSplash) X(SFX_Matcha_Correct) X(SFX_Matcha_DrawerMove) X(SFX_Matcha_FirePizza) \
  X(SFX_Matcha_ItSunray) X(SFX_Matcha_Leaf) X(SFX_Matcha_LeafChild) X(SFX_Matcha_Sand) \
  X(SFX_Matcha_StoveFire) X(SFX_Matcha_SwitchOn1) X(SFX_Matcha_WaterFlow) X(SFX_BBQ_Drop) X(SFX_BBQ_Knife) \
  X(SFX_CupCake_Paper_Remove) X(SFX_CupCake_Waterdrop4) X(SFX_CupCake_Win) X(SFX_CupCake_Ting) \
  X(SFX_CupCake_PourWater) X(SFX_CupCake_Hpbd) X(SFX_Pasta_Correct) X(SFX_Pasta_CuttingCarrot) \
  X(SFX_Pasta_Sand) X(SFX_Pasta_SmallWaterFlow) X(SFX_Pizza_flip_a_meat) X(SFX_Pizza_knife_swing) \
  X(SFX_Pizza_Oven) X(SFX_Pizza_Win) X(SFX_SockDrop2) X(SFX_Latch_Open) X(SFX_cf_Chocolate) X(SFX_cf_cut2) \
  X(SFX_cf_Open_Box) X(SFX_cf_placeKeycap2) X(SFX_cf_Win) X(SFX_fc_lotvo) X(SFX_Kimbap_cut_kimbap) \
  X(SFX_Kimbap_drop_item) X(SFX_Kimbap_moveitem) X(SFX_Spread_Ice_Cream) X(SFX_Cutting_Ice_Cream) \
  X(SFX_Roll_Ice_Cream) X(SFX_Boba_Catangry) X(SFX_Boba_Shake) X(SFX_Boba_Scratching) X(SFX_Attach_Worm) \
  X(SFX_Bamboo_Cutting) X(SFX_Eat_Worm) X(SFX_Fire_Grilled) X(SFX_Matchstick) X(SFX_Pickup_Worm) \
  X(SFX_Soap_Spawn) X(SFX_Sprinkling_Spice) X(SFX_Water_Spray) X(SFX_cat_3) X(SFX_Walking) \
  X(SFX_Wiping_Update) X(SFX_Wiping_Cup) X(SFX_KingCrab_Tweezers) X(SFX_KingCrab_SpoonPry) \
  X(SFX_KingCrab_Block) X(SFX_KingCrab_climbing_gear) X(SFX_aeroplane) X(SFX_Tofu_BadmintonHit) \
  X(SFX_Tofu_Grinding) X(SFX_Tofu_PotDripping) X(SFX_KingCrab_TakePhoto) X(SFX_Tea_Scratch) \
  X(SFX_Tea_Stirfry) X(SFX_Cat_Thinking_Female) X(SFX_Cat_Thinking_Male) X(SFX_Cat_Rustling) X(SFX_Rice) \
  X(SFX_Boiling_2) X(SFX_Oil_Apply) X(SFX_Cat_Blow) X(SFX_Cat_Noodle) X(SFX_Grinding) X(SFX_Squeeze) \
  X(SFX_Drop_Water) X(SFX_Flour_Drop) X(SFX_Ice_Blender) X(SFX_pouring_oil) X(Brush_Soap_HandBag) \
  X(CarWash_Blink) X(CarWash_Cha) X(CarWash_EndSound) X(CarWash_HutBui) X(CarWash_Lau) X(CarWash_MoveItem) \
  X(CarWash_Spray) X(CarWash_StartSound) X(CarWash_Switch) X(Clean_Dirty_HandBag) X(CrabLevel_Blink) \
  X(CrabLevel_Eat) X(CrabLevel_Knife) X(CrabLevel_OpenCrabBody) X(CrabLevel_PushMeat) X(CrabLevel_PutItem) \
  X(CrabLevel_Scissors) X(CrabLevel_SpoonPry) X(CrabLevel_Tweezers) X(Cream2_step_1_8) X(Cream2_step_2_5) \
  X(Cream2_step_3_4_6_7) X(Cream2_step_9) X(Cream2_step_10_clock) X(Cream2_step_10_close) \
  X(Cream2_step_10_ting) X(Cream2_step_11) X(Glue_Attach_HandBag) X(keyboard_step1) X(keyboard_step2) \
  X(keyboard_step3) X(keyboard_step4) X(keyboard_step5) X(keyboard_step6) X(keyboard_step7) \
  X(keyboard_step8) X(keyboard_step9) X(keyboard_step10) X(lhtd_Attach_Base) X(lhtd_Brush_Clean) \
  X(lhtd_Brush_Sweep) X(lhtd_Dettach_Base) X(lhtd_Fragment_In_Cup) X(lhtd_Glue) X(lhtd_Machine_on) \
  X(lhtd_Pour_Out) X(lhtd_Soap_Drop) X(lhtd_Tweezers) X(lhtd_Wipe) X(Lipstick_Brush_Clean) \
  X(Lipstick_Close_Fridge_Door) X(Lipstick_Count_Down) X(Lipstick_Fridge_Done) X(Lipstick_Melting_Machine) \
  X(Lipstick_Open_Lid) X(Lipstick_PickUp) X(Lipstick_Pour_In) X(Lipstick_Press_Button_Machine) \
  X(Lipstick_PutDown) X(Lipstick_Scrape_Lipstick) X(Lipstick_Soap_Drop) X(Lipstick_Tweezers) \
  X(Lipstick_Wax_in_Cup) X(Lipstick_Wipe) X(wqp_Blueberry_Spawn) X(wqp_Cutting_Ice_Cream) \
  X(wqp_Pickup_Ice_Cream) X(wqp_Roll_Ice_Cream) X(wqp_Spread_Ice_Cream) X(wqp_Water_Pouring) X(lt_cut_tea) \
  X(lt_donghop) X(lt_doxactra) X(lt_eptra) X(lt_fire) X(lt_fire1) X(lt_giatra) X(lt_sunray) X(ltt_step1) \
  X(ltt_step3) X(ltt_step4_lap_tat) X(ltt_step5_do_tra_vao_mang_loc) X(ltt_step5_muc_tra) \
  X(ltt_step6_rot_nuoc) X(ltt_step7_lay_mang_ra) X(ltt_step8_rot_sua) X(ltt_step9_day_nap) \
  X(ltt_step10_lac_sua) X(ltt_step11) X(ltt_step12) X(MoonCake_AddFlour) X(MoonCake_Blink) \
  X(MoonCake_Countdown) X(MoonCake_CutDough) X(MoonCake_DropItem) X(MoonCake_Machine) \
  X(MoonCake_Microwave) X(MoonCake_MicrowaveDone) X(MoonCake_MoldCake) X(MoonCake_Pour) \
  X(MoonCake_PutFilling) X(MoonCake_RollDough) X(MoonCake_StepDone) X(MoonCake_Stir) X(MoonCake_StirDough) \
  X(Noodle_drop_item) X(Noodle_eat) X(Noodle_fry) X(Noodle_hot_oil) X(Noodle_khuay) X(Noodle_moveitem) \
  X(Noodle_pour) X(Noodle_switch) X(Noodle_turnon) X(Painting_HandBag) X(phonecase_danbangkeo) \
  X(phonecase_drop_item) X(phonecase_movehotxoan) X(phonecase_moveitem) X(phonecase_quetkem) \
  X(phonecase_xitkemm) X(Rub_HandBag) X(Shaving_HandBag) X(shoe_botgiat) X(shoe_khuaydungdich) \
  X(shoe_machine) X(shoe_maysay) X(shoe_nhatrac) X(shoe_rotnuoc) X(shoe_voixit) X(shoe_xitson) \
  X(Spray2_HandBag) X(spray156_HorseShoe) X(Spray_HandBag) X(StampMaker_Cooking) \
  X(StampMaker_Pencil_Painting) X(StampMaker_Pouring) X(StampMaker_Stamp) X(step0_cat) X(step1_catmong) \
  X(step2_caolong) X(step2_sound_HorseShoe) X(step3_cat) X(step3_sound_HorseShoe) X(step4_sound_HorseShoe) \
  X(step4_xit_cat) X(step5_boiduong_cat) X(step7_sound_HorseShoe) X(StampMaker_Put_in) X(CarWash_Cha2) \
  X(Worm_Put_Up) X(drop_cat) X(Win_StarCounting) X(drop) X(pick) X(tambong) X(ltt_xoat) X(Pumpkin_Attach) \
  X(Pumpkin_Cutting) X(Pumpkin_Knife_Clean) X(Pumpkin_Knife_Scrape) X(Pumpkin_Pencil) \
  X(Pumpkin_Spoon_Scoop) X(Pumpkin_Water_Spray) X(lt_khichamvochao) X(Pumpkin_Chop) X(Pumpkin_Arise) \
  X(Correct_Position) X(Wrong_Position) X(CleanSofa_ChairPatch) X(CleanSofa_CleanWeb) \
  X(CleanSofa_KillSpider) X(CleanSofa_Mouse) X(CleanSofa_MoveObject) X(CleanSofa_PickMushroom) \
  X(CleanSofa_PickPillow) X(CleanSofa_Scrubber) X(CleanSofa_Spray) X(CleanSofa_Wipe) \
  X(EarTreament_Brush_Clean) X(EarTreament_Cotton_Bud) X(EarTreament_Dirty_Scrape) \
  X(EarTreament_Earring_Attach) X(EarTreament_Earring_Deattach) X(EarTreament_Needle_Cleaning) \
  X(EarTreament_Sound_Pain) X(EarTreament_Sound_Relax) X(EarTreament_Tweezers) X(continue_lose) \
  X(Turn_on_Switch) X(TableSort_Open_Box) X(CleanSofa_BeatCockroach) X(Unlock_Level) \
  X(TableSort_Correct_Position) X(TableSort_Pickup) X(Egg_Beat_Bowl) X(Egg_Beating) X(Egg_Cracking) \
  X(Oven) X(Pouring) X(Powder_Pouring) X(Put_In) X(Spread_Cream) X(Zippo) X(DiamondRing_Attach) \
  X(DiamondRing_BlowTorch) X(DiamondRing_BottleBreaking) X(DiamondRing_DiamondGrinding) \
  X(DiamondRing_GasStove) X(DiamondRing_GrinderMachine) X(DiamondRing_Hammer) X(DiamondRing_LiquidPouring) \
  X(DiamondRing_MetalEngravingMachine) X(DiamondRing_Pliers) X(DiamondRing_PutIn) X(DiamondRing_StoveOn) \
  X(DiamondRing_Tweezers) X(FoodCat_CatEating) X(FoodCat_CatMeow) X(FoodCat_PutIn) X(Painting) \
  X(Water_Spray) X(CollisionColor) X(Attach) X(Brush_Wipe) X(Pry) X(Remove_Rubber) X(Remove_Trash) \
  X(Slime) X(Spray) X(Sweep) X(Towel_Wipe) X(HPBD) X(Attach_Keychain) X(ClickPaper) X(Jingle_Bell) \
  X(Open_Box) X(PaperTearing_2) X(Tanghulu_Attach) X(Tanghulu_Boiling) X(Tanghulu_Painting) \
  X(Tanghulu_Skewer) X(Tanghulu_Stick) X(Tanghulu_SugarPouring) X(Tanghulu_Water_Pouring) X(Attach_Leaf) \
  X(Scissors) X(Dance) X(Tanghulu_Stir) X(Knife_Cutting) X(QuilmarBag_Brush_Clean) X(QuilmarBag_Iron) \
  X(QuilmarBag_Needle) X(QuilmarBag_Scissors) X(QuilmarBag_Waterflow) X(Open_Cap) X(FoodCat_FoodInBowl) \
  X(FoodCat_FoodInBowl2) X(ChargingSort_Correct_Position) X(ChargingSort_Wrong_Position) \
  X(ChrismasTree_Pickup_Worm) X(ChrismasTree_Scissors) X(ChrismasTree__Fertilizer_Spawn) \
  X(ChrismasTree_Decor) X(ChrismasTree_Watering) X(ChristmasTree_SFX) X(WorldSort_Spawn_Items) \
  X(ChristmasCake_Attach) X(ChristmasCake_Attach_2) X(ChristmasCake_Attach_3) X(ChristmasCake_Cream) \
  X(ChristmasCake_Machine) X(ChristmasCake_Put_In) X(ChristmasCake_Put_in_Jam) X(ChristmasCake_Skewer) \
  X(ChristmasCake_Squeeze_Lemon) X(HeadWashing_Attach) X(HeadWashing_Brush_Clean) X(HeadWashing_Comb) \
  X(HeadWashing_Hair_Dryer) X(HeadWashing_Remove) X(HeadWashing_Shower) X(HeadWashing_Soap_Drop) \
  X(HeadWashing_Towel_Wipe) X(HeadWashing_Tweezers) X(CleanAirpods_Box_Close) X(CleanAirpods_Brush_Clean) \
  X(CleanAirpods_Brush_Wipe) X(CleanAirpods_Hair_Dryer) X(CleanAirpods_Soap_Spawn) X(CleanAirpods_Stick) \
  X(CleanAirpods_Towel_Wipe) X(DyedHair_Attach) X(DyedHair_Comb) X(DyedHair_Painting) \
  X(DyedHair_Soap_Drop) X(DyedHair_Steam_Machine) X(Firework_Fire) X(Firework_Painting) X(Firework_Pencil) \
  X(Firework_Pour_in) X(Firework_Press_down) X(Firework_Punch_a_Hole) X(Firework_Roll_in) \
  X(Firework_Duct_Tape) X(Brush_Sweep) X(Cut) X(Cut02) X(Equip) X(Machine) X(Pry_Necklace) \
  X(Remove_Necklace) X(Rub_Necklace) X(MilkTea_Cream) X(MilkTea_Ice_cube) X(MilkTea_Milk_Pouring) \
  X(MilkTea_Nuts) X(MilkTea_Pour_In_Cup) X(MilkTea_Printer) X(MilkTea_Shaking) X(MilkTea_Syrup_Drop) \
  X(MilkTea_Typing) X(HeadWashing_Hair_Styler) X(Ceramic_Pickup) X(Ceramic_PutDown) X(Vacuum) \
  X(VacuumSuction_Put_Into_Plastic) X(VacuumSuction_Done) X(VacuumSuction_Turn_on) \
  X(DrawingPicture_Cutting_Paper) X(DrawingPicture_Drawing) X(DrawingPicture_RemoveTape) \
  X(DrawingPicture_Tape) X(DrawingPicture_RemoveCircle) X(Treasure_Drop) X(Treasure_Pean) \
  X(Treasure_Scratch_1) X(Treasure_Scratch_2) X(Treasure_Scratch_3) X(CleanAquarium_catch_fish) \
  X(CleanAquarium_clean_moss) X(CleanAquarium_soap_scrub) X(CleanAquarium_soap_spray) \
  X(CleanAquarium_water_absorption) X(CleanAquarium_water_pump) X(FixingCamera_circuit_board_repair) \
  X(FixingCamera_clean) X(FixingCamera_remove_and_install) X(FixingCamera_take_photo) \
  X(FixingCamera_unscrew) X(MakeCongee_drop_item) X(MakeCongee_fire_steamer) X(MakeCongee_hot_water) \
  X(MakeCongee_Stir) X(MakeCongee_turn_on_stove) X(Sheep_BG) X(Sheep_Blink) X(Sheep_BtnClick) \
  X(Sheep_Button) X(Sheep_HairClipper) X(Sheep_HairDryer) X(Sheep_HoneyPouring) X(Sheep_KnifeCutting) \
  X(Sheep_KnifeSharpening) X(Sheep_LeafChild) X(Sheep_Oven) X(Sheep_PicFood) X(Sheep_Pickup) \
  X(Sheep_PlaceFood) X(Sheep_Salt) X(Sheep_Shower) X(Sheep_SoapBubble) X(Sheep_Ting) X(Sheep_KnifeSwing) \
  X(Sheep_Waterdrop) X(Complete) X(CleanAirPod_Open) X(CarWash_Horn) X(HeadWashing_Remove_2) \
  X(lhtd_tambong) X(Picture_Bush) X(Picture_CollectItem) X(Picture_Openwindow) X(Picture_Pick) \
  X(Picture_PlacePiece) X(Picture_Pop) X(Picture_Pop6) X(Picture_RollPaper) X(Picture_Success) \
  X(Picture_Wind) X(sheep) X(clean_floor) X(click_volumn_boost) X(picture_move) X(emc_Blender) \
  X(emc_Block_01) X(emc_BtnClick) X(emc_button_mp3_cut) X(emc_juicy_splash) X(emc_oven) X(emc_picFood) \
  X(emc_Pick_up) X(emc_placeFood) X(emc_Pop1) X(emc_salt) X(emc_ting) X(emc_waterdrop4) X(emc_wiping) \
  X(emc_xitkem)

// clang-format on

#define NAME_WITH_COMMA(name) name,
// Each entry becomes a value followed by a comma, and the comma after the last one is allowed in
// an enum. Numbers follow the order of the list: None is 0, SFX_Tap 1, SFX_Win 2. An entry put in
// or taken out before the end shifts the number of each one after it, which matters wherever a
// number rather than a name is kept; adding at the end shifts none. Names must differ, but letter
// case is enough for that, and a repeated name doesn't compile. Being scoped, the enum may hold
// plain words such as None, Cut or drop without clashing with names outside.
enum class ESound { ALL_SOUNDS(NAME_WITH_COMMA) };
#undef NAME_WITH_COMMA

// Replaces the general EnumNames for this one enum. It has to be declared before anything uses
// EnumNames<ESound>, so it stands right after the enum, where whoever includes the values gets it
// too. ALL_SOUNDS stays defined, unlike the helper macro above, because the source file with the
// definition of All expands it again. In that list each line but the last must end in a backslash,
// and a comment begun with two slashes inside it would swallow the entries that follow.
template <>
struct EnumNames<ESound> {
  // Builds a new vector at each call, in the order of the list and with None included, so a caller
  // that looks up names often does well to keep the result. The texts are string literals and stay
  // valid for the whole run, even after the vector is gone. They are the exact spelling of the
  // values: renaming an entry, even to mend its spelling or letter case, changes the text as well,
  // and whatever is looked up by that text has to change with it.
  static std::vector<std::pair<ESound, const char*>> All();
};

// Background tracks, apart from the effects so that one can't be passed where the other is
// expected. Values count up from 0 in the order written.
enum class EMusic {
  // Also what a value-initialized EMusic{} holds, since it is 0.
  None,
  // With None before them, the gameplay tracks have the numbers in their names: BGM_Gameplay_1 is
  // 1 and BGM_Gameplay_5 is 5. A value put in before or among them would break that match.
  BGM_Gameplay_1,
  BGM_Gameplay_2,
  BGM_Gameplay_3,
  BGM_Gameplay_4,
  BGM_Gameplay_5,
  // Comes after the gameplay tracks and so is 6; a further gameplay track set before it would move
  // it to 7.
  BGM_Main,
};
// Boost.Describe learns only the names given here. A track added to the enum alone still compiles,
// but is missing wherever values are listed or turned into text through the description. A name
// given here that the enum lacks doesn't compile. The macro must stand in the same namespace as
// the enum, here the global one.
BOOST_DESCRIBE_ENUM(EMusic, None, BGM_Gameplay_1, BGM_Gameplay_2, BGM_Gameplay_3, BGM_Gameplay_4,
                    BGM_Gameplay_5, BGM_Main)
