namespace HollowHunt;

/// <summary>Whoever stands before it can change what he looks like.</summary>
public class Mirror : Behaviour
{
    /// <summary>Metres from the glass to where one is looked at.</summary>
    const float Away = 1.5f;

    SceneObject user;

    public void setCurrentUser(SceneObject newUser) => user = newUser;

    public void activateDevice()
    {
        if (user?.Get<playerComponentsManager>() is not { mainPauseManager: { playerMenuActive: false } pause, mainPlayerController: var who }
            || pause.getIngameMenuPanelByName(LooksMenu.Name) is not { } menu) return;

        // with the back to the glass, which would stand before the camera
        var outwards = Quaternion.Look(-Transform.Forward);
        if (menu.Get<LooksMenu>() is { } looks) looks.turnsBack = (who, user.Transform.Rotation, who.playerCameraTransform?.Rotation ?? Quaternion.Identity);
        user.Transform.SetPose(Transform.Position - Transform.Forward * Away, outwards);
        // whoever looks out of the body turns it to where he looks
        if (who is { fullBodyAwarenessActive: true, playerCameraGameObject: { } rig }) rig.Transform.Rotation = outwards;
        menu.openOrCloseMenuPanel(true);
    }
}

static class DressingMirrors
{
    /// <summary>As high as a person, in a frame of wood.</summary>
    public static void Mirror(this Site at)
    {
        const float wide = 1.1f, high = 2.05f;
        at.Block(Stuffs.Oak, new(0, high / 2 + .05f, .06f), new(wide + .16f, high + .1f, .08f), Ground.Wood);
        at.Box(Stuffs.Mirror, new(0, high / 2 + .06f, .015f), new(wide, high - .06f, .02f)).At(0, high / 2 + .06f, .003f).LookingGlass(wide, high - .06f);
        foreach (int side in (int[])[-1, 1]) at.Box(Stuffs.Oak, new(side * .5f, .04f, .06f), new(.1f, .08f, .6f));
        at.Put(new("Mirror")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts = [new BoxCollider { IsTrigger = true, Center = new(0, 1, -1.2f), Size = new(2, 2, 2.4f) }, new Mirror(),
                Usable.Prompt("Mirror", "Look", "Look")]
        });
    }
}
