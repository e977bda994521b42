namespace HollowHunt;

/// <summary>Nobody is a hound of paper: whoever takes on another shape is himself first.</summary>
static class OneShape
{
    public static void PutOff(SceneObject who)
    {
        who.Get<spriteAnimatorSystem>()?.setSpriteAnimatorActiveState(false);
        who.Get<customCharacterControllerManager>()?.disableCustomCharacterControllerState();
    }
}
