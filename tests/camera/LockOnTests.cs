namespace HollowHunt.Tests;

/// <summary>Keeping one's eyes on opponents, with the player's own keys.</summary>
public class LockOnTests : SceneTest
{
    readonly playerController who;
    readonly playerCamera view;

    public LockOnTests()
    {
        foreach (var part in Duel.Build()) Add(part);
        who = Scenes.Find<playerController>();
        view = who.Get<playerComponentsManager>().mainPlayerCamera;
        Run(.6f);
        Play("key Quote\nwait .4");
    }

    static SceneObject Opponent(float x, float z)
    {
        health life = new() { healthAmount = 10, maxHealthAmount = 10 };
        return Add(new("Opponent")
        {
            Tag = "enemy", Layer = GameLayers.Hunters, Position = new(x, 0, z), Parts = [new CapsuleCollider { Height = 1.8f, Center = new(0, .9f, 0) }, life]
        });
    }

    static void Wall(Vector3 middle, Vector3 size) => Add(new("Wall") { Position = middle, Parts = [new BoxCollider { Size = size }] });

    /// <summary>Degrees from the middle of the picture.</summary>
    float Aside(SceneObject target) => Vector3.Angle(view.mainCamera.Transform.Forward.OnPlane(Vector3.Up),
        (target.Transform.Position - view.mainCamera.Transform.Position).OnPlane(Vector3.Up));

    [Theory]
    [InlineData("D"), InlineData("A")]
    public void Whoever_goes_aside_goes_round_his_opponent_with_both_in_the_picture(string way)
    {
        var opponent = Opponent(0, 4);
        Play("key X");
        Run(.5f);
        float turned = 0;
        var before = who.Transform.Position - opponent.Transform.Position;
        Devices.Press(Enum.Parse<KeyCode>(way));
        for (int i = 0; i < 240; i++)
        {
            RunFrame();
            var now = who.Transform.Position - opponent.Transform.Position;
            turned += Vector3.Angle(before, now);
            before = now;
            Assert.InRange(now.Length(), 3.4f, 4.6f);
            Assert.InRange(Aside(opponent), 0, 9);
            var self = view.mainCamera.WorldToViewport(who.Transform.Position + Vector3.Up);
            Assert.True(self is { X: > .05f and < .95f, Z: > 0 }, $"he himself is at {self}");
        }
        Assert.True(turned > 60, $"only {turned} degrees round");
        Assert.True(Vector3.Angle(who.Transform.Forward, -before) < 30, "doesn't face him");
    }

    [Fact]
    public void Whoever_raises_his_fists_keeps_his_opponent_before_him_by_the_key_to_look_back()
    {
        var foe = Add(Duel.Foe(new(0, 0, 5))).Transform.Children[0];
        Run(.2f);
        Play("key X\nwait .2");
        Assert.Equal(foe, view.lastCharacterToLook);
        for (int i = 0; i < 300 && !who.isDead; i++)
        {
            RunFrame();
            Assert.True(Aside(foe.SceneObject) < 25, $"{Aside(foe.SceneObject)} degrees aside in frame {i}");
        }
    }

    [Fact]
    public void A_flick_goes_to_the_one_on_that_side_once_and_another_key_press_gives_the_view_back()
    {
        SceneObject left = Opponent(-3, 8), middle = Opponent(.2f, 8), right = Opponent(3, 8);
        Play("key X");
        Run(.5f);
        Assert.Equal(middle.Transform, view.lastCharacterToLook);

        Play("mouse 260 0 .25\nwait .6");
        Assert.Equal(right.Transform, view.lastCharacterToLook);
        Play("mouse -260 0 .25\nwait .6");
        Assert.Equal(middle.Transform, view.lastCharacterToLook);
        Play("mouse -260 0 .25\nwait .6");
        Assert.Equal(left.Transform, view.lastCharacterToLook);
        Assert.InRange(Aside(left), 0, 3);

        Play("key X");
        Play("mouse 260 0 .25\nwait .3");
        Assert.True(Aside(left) > 15, "the view is still held");
    }

    [Theory]
    [InlineData("dies"), InlineData("goes"), InlineData("hides"), InlineData("runs away"), InlineData("kills him"), InlineData("was forbidden")]
    [InlineData("isn't fought any more")]
    public void Nobody_is_tied_to_an_opponent_who(string what)
    {
        var opponent = Opponent(0, 6);
        Play("key X");
        Run(.4f);
        Assert.True(view.lookingAtTarget);
        switch (what)
        {
            case "dies": applyDamage.killCharacter(opponent); break;
            case "goes": opponent.Destroy(); break;
            case "hides": Wall(new(0, 2, 4), new(8, 4, .3f)); break;
            case "runs away": opponent.Transform.Position = new(0, 0, 30); break;
            case "kills him": applyDamage.killCharacter(who.SceneObject); break;
            case "isn't fought any more": Play("key Quote\nwait .5"); break;
            default:
                view.lookAtTargetEnabled = false;
                opponent.Destroy();
                break;
        }
        Run(what == "hides" ? 2 : .2f);
        Assert.False(view.lookingAtTarget);
        Assert.False(view.lookAtTargetIcon.Active);
        if (what == "kills him") return;

        var before = view.mainCamera.Transform.Forward;
        Play("mouse 300 0 .3\nwait .2");
        Assert.True(Vector3.Angle(before, view.mainCamera.Transform.Forward) > 15, "the view is still held");
    }

    [Fact]
    public void Nobody_behind_a_wall_or_dead_is_chosen()
    {
        Opponent(0, 9);
        Wall(new(0, 2, 7), new(3, 4, .3f));
        var dead = Opponent(3, 5);
        Run(.1f);
        applyDamage.killCharacter(dead);
        Play("key X");
        Assert.False(view.lookingAtTarget);
        Assert.Null(view.getCurrentTargetToLook());
    }

    [Fact]
    public void A_wall_that_fades_only_for_his_camera_hides_an_opponent_but_not_from_whoever_stands_before_it()
    {
        Site at = new();
        foreach (float z in (float[])[-1, 4]) at.Fading("Wall", Ground.Wood, wall => wall.Block(Stage.Floor, new(0, 1.2f, z), new(6, 2.4f, .14f)));
        foreach (var part in at.Finish()) Add(part);
        var hidden = Opponent(0, 7);
        Run(.3f);
        Play("key X");
        Assert.False(view.lookingAtTarget);
        hidden.Transform.Position = new(0, 0, 3);
        Play("wait .1\nkey X\nwait 2");
        Assert.True(view.lookingAtTarget);
    }

    [Fact]
    public void Seen_from_above_he_faces_his_opponent_under_the_mark_and_lets_go_of_the_dead()
    {
        Site site = new();
        new Views(site).FromAbove("Above", new(0, 9, -3), new Box(new(-20, -1, -20), new(20, 5, 20)));
        foreach (var part in site.Finish()) Add(part);
        SceneObject near = Opponent(4, 0), far = Opponent(-7, 1);
        Run(1);
        Assert.False(view.isCameraTypeFree());

        Play("key X\nwait .6");
        Assert.Equal(near.Transform, view.lastCharacterToLook);
        Assert.True(Vector3.Angle(who.Transform.Forward, near.Transform.Position - who.Transform.Position) < 12, $"he faces {who.Transform.Forward}");
        Assert.True(view.lookAtTargetIcon.Active);
        var (mark, seen) = (view.lookAtTargetIcon.Transform.Position, view.mainCamera.WorldToScreen(near.Transform.Position + Vector3.Up));
        Assert.True(Vector2.Distance(new(mark.X, mark.Y), new(seen.X, seen.Y)) < 60, $"the mark is at {mark} and he at {seen}");

        applyDamage.killCharacter(near);
        Run(.2f);
        Assert.False(view.lookingAtTarget || view.lookAtTargetIcon.Active);
        Play("key X\nwait .4");
        Assert.Equal(far.Transform, view.lastCharacterToLook);
        Play("key X\nwait .2");
        Assert.False(view.lookingAtTarget);
    }

    [Fact]
    public void In_a_fight_the_eyes_go_on_to_the_next_opponent_when_one_falls_and_find_the_one_behind()
    {
        SceneObject first = Opponent(0, 3), second = Opponent(2.5f, 5), bystander = Opponent(-5, 7);
        bystander.Tag = "wanderer";
        Play("key X\nwait .4");
        Assert.Equal(first.Transform, view.lastCharacterToLook);
        applyDamage.killCharacter(first);
        Run(.2f);
        Assert.False(view.lookingAtTarget, "he isn't seen to fall");
        Run(1);
        Assert.True(view.lookingAtTarget);
        Assert.Equal(second.Transform, view.lastCharacterToLook);
        applyDamage.killCharacter(second);
        Run(1);
        Assert.False(view.lookingAtTarget, "somebody peaceful is watched");

        bystander.Destroy();
        RunFrame();
        var behind = Opponent(view.mainCamera.Transform.Forward.X * -6, view.mainCamera.Transform.Forward.Z * -6);
        Play("key X\nwait 1");
        Assert.Equal(behind.Transform, view.lastCharacterToLook);
        Assert.InRange(Aside(behind), 0, 10);
    }

    [Theory]
    [InlineData(true, true), InlineData(true, false), InlineData(false, true)]
    public void Who_aims_by_gamepad_is_led_to_whoever_is_near_the_middle_if_he_wants_and_has_the_stick_again_at_once(bool byGamepad, bool wants)
    {
        Settings.LedAim = wants;
        Play("key Quote\nwait .4");
        var opponent = Opponent(1.2f, 9);
        Duel.Arm(who.Get<playerComponentsManager>(), Firearms.Pistol.Thing.Name);
        if (byGamepad) Play("axis LeftY 1 .1");
        Run(1.5f);
        float before = Aside(opponent);
        Play(byGamepad ? "axis LeftTrigger 1\nwait .6" : "down Mouse1\nwait .6");
        Assert.True(who.Get<playerComponentsManager>().mainPlayerWeaponsManager.aimingInThirdPerson);
        Assert.True(byGamepad && wants ? Aside(opponent) < 1.5f : Aside(opponent) > 3, $"{before} degrees aside, and then {Aside(opponent)}");
        Assert.False(view.lookingAtTarget || view.lookAtTargetIcon.Active);
        Play(byGamepad ? "axis RightX 1 .5" : "mouse 300 0 .3");
        Assert.True(Aside(opponent) > 15, "the view is still held");
    }
}
