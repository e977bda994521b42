/*
 * Lends the player's camera to a terminal, ends the use in one of four ways and checks that the
 * camera hangs on its former parent again, active, with the player no longer using a device. A
 * survivor must then be able to walk, which shows that his controls came back as well.
 */
namespace HollowHunt.Tests;

/// <summary>A terminal takes its user's eyes, and whatever happens gives them back.</summary>
public class TerminalTests : SceneTest
{
    [Theory, InlineData("gone"), InlineData("switched off"), InlineData("dead"), InlineData("left")]
    public void The_view_comes_back_however_the_use_ends(string how)
    {
        Add(new("Floor") { new BoxCollider { Size = new(40, 1, 40), Center = new(0, -.5f, 0) } });
        playerController who = new();
        Add(PlayerTemplate.Make(who, fromBehind: true));
        moveCameraToDevice eyes = new();
        var terminal = Add(new("Terminal") { Position = new(0, 1.5f, 3), Parts = [eyes] });
        Run(.5f);
        var camera = who.playerCameraGameObject.Get<playerCamera>().getMainCamera().Transform;
        var home = camera.Parent;
        eyes.setCurrentPlayer(who.SceneObject);
        eyes.moveCamera(true);
        Run(.2f);
        Assert.True(camera.IsBelow(terminal.Transform));

        // In the first three cases nobody calls moveCamera(false), so the camera has to come home
        // without being told.
        if (how == "gone") terminal.Destroy();
        else if (how == "switched off") terminal.Active = false;
        else if (how == "dead") applyDamage.killCharacter(who.SceneObject);
        else eyes.moveCamera(false);
        Run(2);
        Assert.Equal((home, true), (camera.Parent, camera.SceneObject.ActiveInScene));
        Assert.Equal((how == "dead", false), (who.isPlayerDead(), who.usingDevice));
        if (how == "dead") return;

        var from = who.playerTransform.Position;
        who.playerInput.overrideInputValues(0, 1, true);
        Run(1);
        Assert.True(Vector3.Distance(from, who.playerTransform.Position) > 1);
    }
}
