namespace Qorvel;

/// <summary>Nobody is a hound of paper: whoever takes on another shape, or a seat, is himself first.</summary>
public static class OneShape
{
    public static void PutOff(SceneObject who)
    {
        who.Get<spriteAnimatorSystem>()?.setSpriteAnimatorActiveState(false);
        who.Get<customCharacterControllerManager>()?.disableCustomCharacterControllerState();
    }
}
