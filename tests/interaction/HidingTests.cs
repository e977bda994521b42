/*
 * Puts the player before a locker, lets him hide with the key in the hint and checks what he sees,
 * whether characters can see him and that he comes out where he should. Stand brings body and
 * camera into the same starting pose for both tests. Inside, one test tries pausing, peering,
 * falling and walking, the other the pause keys and the gamepad's way out.
 */
namespace HollowHunt.Tests;

/// <summary>Lockers as the player uses them.</summary>
public class HidingTests : TwoRooms
{
    [Fact]
    public void A_player_hides_in_a_locker_looks_out_and_leaves_it_again()
    {
        Enter(default);
        Stand();
        var eye = Scenes.Find<Camera>().Transform;
        // long enough for the body to come to rest
        Run(8);
        Assert.Equal("E Hide", Hint);
        Tap(KeyCode.E);
        Run(1);
        Assert.False(player.isCharacterVisibleToAI());
        Assert.Equal("E Come out", Hint);
        Assert.True(Vector3.Distance(eye.Position, locker.Transform.Position) < .6f, $"looks from {eye.Position}");
        Assert.True(Vector3.Dot(eye.Forward, locker.Transform.Forward) > .9f, "looks at the locker's back");

        // who pauses looks nowhere, and who peers sees less for as long
        var pause = player.Get<playerComponentsManager>().mainPauseManager;
        // Kept before peering, as the view has to come back to this width after the narrow 30.
        float wide = Camera.Main.FieldOfView;
        pause.pause();
        RunFrame();
        // The mouse moves while the game is paused, and the view is checked only after it goes on,
        // so a turn that was saved up would show as well.
        Devices.MoveMouse(new(400, 0));
        Run(.1f);
        pause.pause();
        Devices.Press(KeyCode.Mouse1);
        Run(.6f);
        Assert.True(Vector3.Dot(eye.Forward, locker.Transform.Forward) > .99f, "turned while the game was paused");
        Assert.Equal(30, Camera.Main.FieldOfView, .1f);
        Devices.Release(KeyCode.Mouse1);
        Run(.6f);
        Assert.Equal(wide, Camera.Main.FieldOfView, .1f);

        // nobody falls, walks or shuts the locker from inside
        var stood = player.Transform.Position;
        // a slow machine has many physics steps between two pictures
        for (int i = 0; i < 10; i++) GameLoop.Frame(.2f);
        Assert.True(Vector3.Distance(stood, player.Transform.Position) < .1f, $"fell to {player.Transform.Position}");
        Devices.Press(KeyCode.W);
        Run(2);
        Devices.Release(KeyCode.W);
        Run(.3f);
        Assert.True(Vector3.Distance(stood, player.Transform.Position) < .1f, $"moved to {player.Transform.Position}");

        Tap(KeyCode.E);
        Run(1);
        Assert.True(player.isCharacterVisibleToAI());
        Assert.True(player.mainCollider.Enabled);
        // The body's place while hidden is also where he comes out, with the eyes 1.6 above it.
        Assert.True(Vector3.Distance(eye.Position, stood + new Vector3(0, 1.6f, 0)) < .4f, $"looks from {eye.Position}");
        Assert.True(Vector3.Dot(eye.Forward, locker.Transform.Forward) > .9f, "looks at the locker instead of the room");
    }

    [Fact]
    public void Escape_and_Start_pause_in_a_locker_and_B_steps_out()
    {
        Enter(default);
        Stand();
        Devices.Connect(1, "Gamepad");
        Run(1.5f);
        Tap(KeyCode.E);
        Run(1);
        var pause = player.Get<playerComponentsManager>().mainPauseManager;
        // The first press pauses and the second resumes, and after both he is still hidden.
        foreach (bool paused in (bool[])[true, false])
        {
            Devices.Press(1, GamepadButton.Start);
            Run(.1f);
            Devices.Release(1, GamepadButton.Start);
            Run(.5f);
            Assert.Equal((paused, false), (pause.gamePaused, player.isCharacterVisibleToAI()));
        }
        foreach (bool paused in (bool[])[true, false])
        {
            Tap(KeyCode.Escape);
            Run(.5f);
            Assert.Equal((paused, false), (pause.gamePaused, player.isCharacterVisibleToAI()));
        }
        Devices.Press(1, GamepadButton.B);
        Run(.1f);
        Devices.Release(1, GamepadButton.B);
        Run(1);
        Assert.Equal((false, true), (pause.gamePaused, player.isCharacterVisibleToAI()));
    }

    /// <summary>Before the locker, looking at it.</summary>
    void Stand()
    {
        var front = locker.Transform;
        // The locker's forward axis points into the room, so this is .9 before it, with the height
        // set back to the floor.
        player.Transform.Position = (front.Position + front.Forward * .9f).WithY(0);
        var rig = (playerCamera)player.playerCameraManager;
        // Camera and body are turned together, or the player could face the locker and look
        // elsewhere.
        rig.playerCameraTransform.Rotation = player.Transform.Rotation = Quaternion.Look(-front.Forward);
        Run(.5f);
    }
}
