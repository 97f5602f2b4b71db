#pragma once

class Living;
class SceneObject;

// What is only looked at any more: no frame and no touch reaches it, and what it had started waits for good.
namespace Still {

// This object with all below it, in place of any earlier one.
void Keep(SceneObject& object);
bool Is(const Living& living);

}  // namespace Still
