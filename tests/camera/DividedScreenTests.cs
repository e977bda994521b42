/*
 * Plays scenes with two characters, where one picture shows both while they are near and two
 * pictures with a line between show them once they are too far apart. Put sets both down and lets
 * the cameras settle, and Seen tells where a player appears in the picture that is his. The
 * constructor loads the first scene; a test that opens another must use what Open returns, because
 * the fields still hold objects of the first. Further tests cover one person with two characters,
 * a street seen from the side, and the menus.
 */
namespace HollowHunt.Tests;

/// <summary>Two players seen from above, in one picture or in two.</summary>
public class DividedScreenTests : SceneTest
{
    readonly playerCharactersManager players;
    readonly dynamicSplitScreenSystem division;

    public DividedScreenTests()
    {
        players = Open(ApartTogether.Recipe);
        division = Scenes.Find<dynamicSplitScreenSystem>();
    }

    static playerCharactersManager Open(SceneRecipe scene)
    {
        // Load goes by name, so the scene is put in the build list first.
        Scenes.BuildList.Add(EveryScene.Complete(scene));
        Scenes.Load(scene.Name);
        Run(1);
        return Scenes.Find<playerCharactersManager>();
    }

    void Put(Vector3 one, Vector3 other)
    {
        foreach (var (place, i) in new[] { (one, 0), (other, 1) })
        {
            var who = players.playerList[i].mainPlayerComponentsManager;
            who.Arrive(place, who.Transform.Rotation);
        }
        Run(.8f);
    }

    /// <summary>From the middle of a player's own picture, in halves of its height.</summary>
    Vector2 Seen(int player)
    {
        var info = players.playerList[player];
        var eye = division.maxDistanceReached && player == 1 ? division.camera2 : division.camera1;
        var share = eye.WorldToViewport(info.playerControllerGameObject.Transform.Position);
        // This makes each call a check as well: it fails if the player is behind the camera or
        // within 3 % of the picture's edge.
        Assert.True(share is { X: > .03f and < .97f, Y: > .03f and < .97f, Z: > 0 }, $"player {player + 1} is at {share}");
        // Only the width is multiplied by the aspect, so that a unit is the same length both ways
        // and can be measured against a slanted line. With an aspect of 2, a share of .75 across
        // gives 1.
        return new((share.X - .5f) * 2 * eye.Aspect, (share.Y - .5f) * 2);
    }

    [Theory]
    [InlineData(-13, 0, 13, 0), InlineData(13, 0, -13, 0), InlineData(0, 7, 0, -7), InlineData(0, -7, 0, 7)]
    [InlineData(-12, -6, 11, 6), InlineData(-12, 6, 11, -6)]
    public void Each_is_seen_on_his_side_of_the_line_when_they_part(float x1, float z1, float x2, float z2)
    {
        Put(new(x1, 0, z1), new(x2, 0, z2));
        Assert.True(division.maxDistanceReached && division.camera2.Enabled && division.splitter.Active);
        // The vector below is straight down, (0, -1), turned by the line's angle: at 90 degrees it
        // is (1, 0), so the second has the right half, as he should at X 13 with the first at -13.
        var (sin, cos) = MathF.SinCos(division.splitter.Transform.LocalAngles.Z * Maths.Radians);
        // the way to the second player's side
        Vector2 below = new(sin, -cos);
        Assert.True(Vector2.Dot(Seen(0), below) < -.05f, $"the first is at {Seen(0)} and the second has {below}");
        Assert.True(Vector2.Dot(Seen(1), below) > .05f, $"the second is at {Seen(1)} and has {below}");
    }

    [Fact]
    public void The_picture_is_one_again_when_they_meet_in_one_place_and_nothing_jumps_where_it_divides()
    {
        Put(new(-13, 0, 0), new(13, 0, 0));
        // In one and the same place there is no direction from one to the other, and a careless
        // division by that zero distance would show as NaN below.
        Put(new(-1, 0, -5), new(-1, 0, -5));
        Assert.False(division.maxDistanceReached || division.camera2.Enabled || division.splitter.Active);
        Assert.True(float.IsFinite(division.camera1.Transform.Position.X) && float.IsFinite(division.currentScreenRotation));
        Seen(0);
        Seen(1);

        // 8.8 m apart is still one picture and 9.2 m is two. Each player moves only .2 m in
        // between, so both cameras must begin close to where the shared one was.
        Put(new(-4.4f, 0, 0), new(4.4f, 0, 0));
        var before = division.camera1.Transform.Position;
        Assert.False(division.maxDistanceReached);
        Put(new(-4.6f, 0, 0), new(4.6f, 0, 0));
        Assert.True(division.maxDistanceReached);
        Assert.True(Vector3.Distance(before, division.camera1.Transform.Position) < .4f, "the first picture jumps");
        Assert.True(Vector3.Distance(before, division.camera2.Transform.Position) < .4f, "the second picture jumps");
    }

    [Fact]
    public void Whoever_no_longer_shares_the_picture_has_a_camera_that_draws_on_the_screen()
    {
        Put(new(-13, 0, 0), new(13, 0, 0));
        // While divided, the second camera draws into a texture; if it kept that after the
        // division is switched off, its picture would not reach the screen.
        Assert.NotNull(division.camera2.Target);
        players.enableOrDisableDynamicSplitCameraState(false);
        RunFrame();
        Assert.False(division.maxDistanceReached || division.splitter.Active);
        Assert.True(division.camera2.Enabled);
        Assert.Null(division.camera2.Target);
    }

    [Fact]
    public void Both_together_open_the_gate_and_neither_alone()
    {
        var gate = Scenes.Find<ApartTogether.BothPlates>();
        // First one on the left plate, then the other on the right, with his partner in the middle
        // each time.
        Put(new(-14, 0, 0), new(0, 0, 0));
        Put(new(0, 0, 0), new(14, 0, 0));
        Assert.False(gate.IsOpen);
        Put(new(-14, 0, 0), new(14, 0, 0));
        Run(2);
        Assert.True(gate.IsOpen);
    }

    [Fact]
    public void Whoever_is_alone_leaves_one_on_a_plate_and_becomes_the_other()
    {
        var both = Open(ApartTogether.Alone).playerList;
        Transform one = both[0].playerControllerGameObject.Transform, other = both[1].playerControllerGameObject.Transform;
        both[0].mainPlayerComponentsManager.Arrive(new(-14, 0, 0), one.Rotation);
        both[1].mainPlayerComponentsManager.Arrive(new(14, 0, -3), Quaternion.Identity);
        Run(.7f);
        Tap(KeyCode.Tab);
        Run(1.6f);
        Assert.True(both[1].playerCameraManager.mainCamera.Enabled && !both[0].playerCameraManager.mainCamera.Enabled);
        Assert.Equal(both[1].playerCameraManager.mainCamera, Camera.Main);

        var left = one.Position;
        // Walking goes by the camera's direction, so this makes W lead along Z, from -3 towards
        // the plate.
        both[1].playerCameraManager.playerCameraTransform.Rotation = Quaternion.Identity;
        Tap(KeyCode.W, 1.2f);
        Assert.True(other.Position.Z > -1, $"went only to {other.Position}");
        Assert.True(Vector3.Distance(left, one.Position) < .1f, "the first went along");
        Run(2);
        Assert.True(Scenes.Find<ApartTogether.BothPlates>().IsOpen);
    }

    [Fact]
    public void The_other_one_comes_round_the_hedges_when_he_is_called_and_waits_again()
    {
        var both = Open(ApartTogether.Alone).playerList;
        Transform one = both[0].playerControllerGameObject.Transform, other = both[1].playerControllerGameObject.Transform;
        both[0].mainPlayerComponentsManager.Arrive(new(-12, 0, -5), one.Rotation);
        both[1].mainPlayerComponentsManager.Arrive(new(0, 0, 0), one.Rotation);
        Run(.7f);
        Tap(KeyCode.R);
        RunUntil(() => Vector3.Distance(one.Position, other.Position) < 2.5f, 20);
        Tap(KeyCode.R);
        Run(.5f);
        var left = other.Position;
        // The caller is now more than 10 m from where the other was left, enough to bring him
        // along if he still followed.
        both[0].mainPlayerComponentsManager.Arrive(new(0, 0, 0), one.Rotation);
        Run(2);
        Assert.True(Vector3.Distance(left, other.Position) < .3f);
    }

    [Fact]
    public void Whoever_is_alone_tells_the_other_one_on_a_page_to_follow_and_to_change_places_with_him()
    {
        var players = Open(ApartTogether.Alone);
        Run(.7f);
        // Each row gives the button, the state the other one must then show, and the index of the
        // character now played. Changing places after Follow leaves the other waiting.
        foreach (var (order, follows, now) in new[] { ("Follow", "Following", 0), ("Change places", "Waiting", 1), ("Change places", "Waiting", 0) })
        {
            Play($"key Backspace\nwait .5\nclick \"{order}\"\nwait .7");
            Assert.Same(players.playerList[now], players.currentPlayeraInfoActive);
            Assert.Equal($"State: {follows}", players.currentPlayeraInfoActive.mainFriendListManager.friendsList[0].currentState.Text);
        }
        var left = players.playerList[1].playerControllerGameObject.Transform.Position;
        Tap(KeyCode.S, 1.5f);
        Assert.True(players.playerList[0].playerControllerGameObject.Transform.Position.Z < -1);
        // Exactly equal, for the one left behind may not move at all while the first walks off.
        Assert.Equal(left, players.playerList[1].playerControllerGameObject.Transform.Position);
    }

    /// <summary>The line is upright between two on one street, and lies between one on a roof and one below him.</summary>
    [Theory]
    [InlineData(-9, 0, 9, 0, 90), InlineData(9, 0, -9, 0, -90), InlineData(0, 9, .1f, 0, 20), InlineData(-20, 0, 20, 0, 90)]
    public void From_the_side_the_line_keeps_to_its_limits(float x1, float y1, float x2, float y2, float turn)
    {
        SceneObject one = Add(new("One") { Position = new(x1, y1, 0) }), other = Add(new("Other") { Position = new(x2, y2, 0) });
        division.usingTopDownView = false;
        division.using2_5dView = division.movingOnXAxis = true;
        // Close and far limits are the same, so the distance between the two does not matter. With
        // the other .1 m aside and 9 m below, the line would lie at about .6 degrees and is held
        // at 20.
        division.closeScreenRotationClampValues = division.farScreenRotationClampValues = new(20, 160);
        (division.player1, division.player2) = (one.Transform, other.Transform);
        Run(.5f);
        Assert.Equal(turn, division.currentScreenRotation, 1f);
        Assert.True(division.maxDistanceReached);
    }

    [Fact]
    public void On_a_street_both_pass_each_other_part_and_open_the_gate()
    {
        var both = Open(StreetForTwo.Recipe).playerList.ConvertAll(static one => one.playerControllerGameObject.Transform);
        // Looked up afresh, for the field division belongs to the scene that the constructor
        // opened.
        var line = Scenes.Find<dynamicSplitScreenSystem>();
        Assert.False(line.maxDistanceReached);
        Tap(KeyCode.D, 1.2f);
        Assert.True(both[0].Position.X > both[1].Position.X + .5f, $"{both[0].Position} and {both[1].Position}");
        both[0].SceneObject.Get<playerComponentsManager>().Arrive(new(11.5f, .05f, 0), both[0].Rotation);
        both[1].SceneObject.Get<playerComponentsManager>().Arrive(new(-15, 1.45f, 0), both[1].Rotation);
        Run(2.5f);
        Assert.True(line.maxDistanceReached && Scenes.Find<ApartTogether.BothPlates>().IsOpen);
        Tap(KeyCode.D, 2);
        Assert.True(both[0].Position.X > 15.5f, $"stays at {both[0].Position}");
    }

    [Theory]
    [InlineData("Side by side"), InlineData("Apart together"), InlineData("Alone together")]
    public void A_click_in_a_players_menu_works_whatever_the_other_does(string scene)
    {
        Open(Array.Find(SceneList.All, one => one.Name == scene));
        Run(1);
        // Changes to the second character first, so that the menu is opened by one who did not
        // begin as the player.
        if (scene == "Alone together") Tap(KeyCode.Tab);
        Play("key Escape\nwait .4");
        // Time stands still while the menu is open, so the click has to work without game time
        // passing.
        Assert.Equal(0, Time.Scale);
        Play("click \"Go on\"\nwait .4");
        Assert.Equal(1, Time.Scale);
    }
}
