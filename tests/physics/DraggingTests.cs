/*
 * Checks that a player can take hold of a heavy crate, push and pull it, and that the hold ends
 * properly. Enter builds the scene and has to come first, since it sets the crate and the player
 * that the other helpers use. Use then takes hold or lets go, and Go walks with forced input.
 * Taking hold needs about 2.5 s of Run before the crate can be moved, as player and crate are
 * first lined up.
 */
namespace HollowHunt.Tests;

public class DraggingTests : SceneTest
{
    playerController who;
    SceneObject crate;
    dragObjectSystem Load => crate.Get<dragObjectSystem>();

    void Enter(params SceneObject[] besides)
    {
        Site site = new();
        crate = site.HeavyCrate();
        foreach (var part in site.Finish()) Add(part);
        foreach (var part in besides) Add(part);
        Range.Wall(new(0, -.5f, 0), new(60, 1, 60));
        var player = PlayerTemplate.Make(fromBehind: true);
        player.Transform.Position = new(0, 0, -1.4f);
        Add(player);
        who = player.GetBelow<playerController>();
        Run(.6f);
    }

    /// <summary>
    /// Works the crate's device directly, without the key. The user is set before the device is
    /// activated, and the same call takes hold the first time and lets go the second.
    /// </summary>
    void Use()
    {
        var device = crate.GetBelow<electronicDevice>();
        device.setCurrentUser(who.SceneObject);
        device.activateDevice();
    }

    /// <summary>
    /// The forced input is given up before the last .3 s, so positions read afterwards are those of
    /// a player who has stopped.
    /// </summary>
    void Go(float along, float seconds)
    {
        who.playerInput.overrideInputValues(0, along, true);
        Run(seconds);
        who.playerInput.overrideInputValues(0, 0, false);
        Run(.3f);
    }

    [Fact]
    public void A_heavy_crate_is_pushed_and_pulled_and_stays_where_it_is_let_go()
    {
        Enter();
        crate.Transform.Rotation = Quaternion.Euler(0, 30, 0);
        Use();
        Run(2.5f);
        Assert.True(Load is { objectGrabbed: true, adjustingObjectPosition: false });
        Assert.InRange(MathF.Abs(Maths.AngleBetween(crate.Transform.Angles.Y, who.Transform.Angles.Y)), 0, 2);

        float before = crate.Transform.Position.Z;
        Go(1, 2);
        float pushed = crate.Transform.Position.Z;
        Assert.True(pushed > before + .8f, $"from {before} to {pushed}");
        Go(-1, 2);
        Assert.True(crate.Transform.Position.Z < pushed - .6f, $"from {pushed} to {crate.Transform.Position.Z}");
        Assert.True(Vector3.Dot(who.Transform.Forward, crate.Transform.Position - who.Transform.Position) > 0);

        Use();
        var place = crate.Transform.Position;
        // The player walks backwards as in the pull before, but now the crate has to stay behind.
        Go(-1, 1.5f);
        Assert.True(!Load.objectGrabbed && Vector3.Distance(place, crate.Transform.Position) < .1f);
        Assert.False(who.jumpInputPaused || who.runInputPaused || who.crouchInputPaused);
    }

    [Fact]
    public void The_key_takes_hold_of_it_and_the_hint_tells_how_to_let_go()
    {
        Enter(Controls.Manager(), Languages.Make(), new("Game") { new gameManager() },
            new("Players") { new playerCharactersManager { searchPlayersAtStart = true } });
        var hint = who.Get<usingDevicesSystem>().actionText;
        // The first press has to take hold, after which the hint offers the opposite; the second
        // press turns both back.
        foreach (string next in (string[])["Let go", "Take hold"])
        {
            Tap(KeyCode.E);
            Run(.3f);
            Assert.Equal((next == "Let go", next), (Load.objectGrabbed, hint.Text));
        }
    }

    [Fact]
    public void A_wall_stops_it()
    {
        Enter(Stage.Part("Wall", Stage.Floor, new(0, 1, 2.6f), new(6, 2, .4f)));
        Use();
        Run(2.5f);
        Go(1, 5);
        // The wall's face is at z = 2.4, so the crate's middle must stay at least .45 before it,
        // though 5 s of pushing would carry it much farther.
        Assert.InRange(crate.Transform.Position.Z, 1, 1.95f);
        Assert.InRange(crate.Transform.Position.Y, .4f, .6f);
    }

    [Theory]
    [InlineData("dies")]
    [InlineData("is taken elsewhere")]
    [InlineData("is gone")]
    [InlineData("loses the crate")]
    public void Whoever_can_hold_it_no_longer_has_let_go(string end)
    {
        Enter();
        Use();
        Run(2.5f);
        Assert.True(Load.objectGrabbed);
        switch (end)
        {
            case "dies": applyDamage.killCharacter(who.SceneObject); break;
            case "is taken elsewhere": who.Transform.Position += new Vector3(20, 0, 0); break;
            case "is gone": who.SceneObject.Destroy(); break;
            default: crate.Destroy(); break;
        }
        Run(.3f);
        // The player may have been moved 20 m along X, so a crate still below 2 wasn't dragged
        // after him. A destroyed crate isn't asked here, nor a destroyed player below.
        if (end != "loses the crate") Assert.True(!Load.objectGrabbed && crate.Transform.Position.X < 2 && !crate.GetBelow<electronicDevice>().usingDevice);
        if (end is not "is gone") Assert.False(who.runInputPaused);
    }
}
