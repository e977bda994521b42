/*
 * Plays whole small games from loading the scene to the end. Each test calls Begin first, because
 * Player and Scenes.Find look in the scene that it loads. The cellar is one long script for Play,
 * and the street goes from place to place with GoAlong, which leaps by itself. The games for two
 * set both players down directly, and the race sets the car forward along the circuit. The end
 * shows in the goal's Reached or in an object named "Won".
 */
namespace HollowHunt.Tests;

/// <summary>From the start to the light, as a player goes: past everybody who hunts him, with the keys that he finds.</summary>
public class SmallGameTests : SceneTest
{
    /// <summary>
    /// First throws when nobody in the scene is played, so this can be read only after Begin. It
    /// looks him up anew each time and keeps no player from an earlier scene.
    /// </summary>
    static playerController Player => playerController.All.First(static who => who.IsPlayed);

    static void Begin(SceneRecipe game)
    {
        Scenes.BuildList.Add(EveryScene.Complete(game));
        Scenes.Load(game.Name);
        Run(1);
    }

    [Fact]
    public void The_cellar_seen_from_above_is_left_with_both_keys()
    {
        Begin(FromAbove.Recipe);
        Play("""
            walk -3.6 -9.2
            fight
            walk -0.8 -9.2
            fight
            walk 4.6 -8
            fight
            walk 5 -9.2
            key D 1.8 # the red key
            fight
            walk 4.6 -9.2
            walk -0.8 -9.2
            walk -4 -9.2
            walk -9 -7
            fight
            walk -9.2 -4
            wait 1.5
            walk -9.2 -0.5
            fight
            walk -4.6 0
            fight
            walk -0.2 0
            fight
            walk 0 4
            fight
            walk 5 4.6
            fight
            key D 1.8 # the blue key
            fight
            walk 5.4 4.6
            walk 1 6
            fight
            walk 0.6 9.2
            wait 1.5
            key D 2.4
            wait .3
            """);
        Assert.True(Scenes.Find<Goal>().Reached, $"he is at {Player.Transform.Position}");
    }

    [Fact]
    public void The_street_seen_from_the_side_is_left_with_both_keys()
    {
        Begin(FromTheSide.Recipe);
        // over the deck to the red key, through its gate, over the fire, up the ramp and back below it to the blue key
        foreach (float place in (float[])[10.6f, 19, 22, 27, 33, 40, 46, 53.5f, 52, 49.6f, 54, 60])
        {
            // Places are X values in the order of the way. 52 and 49.6 come after 53.5, so there
            // GoAlong turns him to the left, and 54 turns him to the right again.
            GoAlong(place);
            // with a full magazine
            if (place < 60) Play("fight\nkey R\nwait 1.8\nfight");
        }
        Assert.True(Scenes.Find<Goal>().Reached, $"he is at {Player.Transform.Position}");
    }

    [Theory]
    [InlineData("Apart together")]
    [InlineData("Street for two")]
    public void Two_who_have_opened_the_gate_have_won_once_both_stand_in_the_light(string game)
    {
        Begin(game == ApartTogether.Recipe.Name ? ApartTogether.Recipe : StreetForTwo.Recipe);
        var both = Scenes.Find<ApartTogether.BothPlates>();
        // A height below 1.2 becomes .05, so a mark at 1 puts the player on the floor, while one
        // at 2 keeps its height.
        void Put(int who, Transform where) => both.players.playerList[who].playerControllerGameObject.Transform.Position =
            where.Position.WithY(where.Position.Y < 1.2f ? .05f : where.Position.Y);
        for (int i = 0; i < 2; i++) Put(i, both.plates[i].Transform);
        Run(2);
        Assert.True(both.IsOpen);

        var goal = Scenes.Find<Goal>();
        // neither whoever comes twice nor one after the other
        foreach (var (one, other) in new[] { (goal.Transform, both.gate.Transform), (both.gate.Transform, both.gate.Transform),
            (goal.Transform, both.gate.Transform), (both.gate.Transform, goal.Transform) })
        {
            // In the four rounds player 0 is in the light alone, both are away, 0 is in it again,
            // and then 1 is alone. A mere count of entries would reach two in the third round, and
            // a memory of who has been there would be full in the fourth.
            Put(0, one);
            Put(1, other);
            Run(.3f);
            Assert.False(goal.Reached);
        }
        // Player 1 still stands in the light from the last round, so this one move brings both
        // together.
        Put(0, goal.Transform);
        Run(.3f);
        Assert.True(goal.Reached);
        Assert.NotNull(Scenes.FindObject("Won"));
    }

    [Fact]
    public void Whoever_is_round_three_times_in_the_race_sees_how_he_did_and_begins_again()
    {
        Begin(Race.Recipe);
        Play("at -11 0 5 90\nwait .4\nkey E\nwait 3");
        Assert.True(Player.driving);
        var car = Player.currentVehicle.Transform;
        var board = Scenes.Find<Standings>();
        // Reads the rounds in the row whose name is "You", and falls back to row 0 when there is
        // none.
        string Rounds() => board.rounds[Array.FindIndex(board.names, static name => name.Text == "You") is >= 0 and var at ? at : 0].Text;
        for (float way = 0; Scenes.FindObject("Won") == null; way += 6)
        {
            // The way keeps growing over the rounds, and its remainder gives the place: on a
            // circuit of 200, a way of 450 is 50 into the third round. Three and a half lengths
            // without "Won" fail here, so the loop can't go on for ever.
            Assert.True(way < board.circuit.Length * 3.5f, $"{Rounds()} rounds");
            var (place, _) = TestTrack.At(way % board.circuit.Length);
            car.Position = place + Vector3.Up * .4f;
            Run(.07f);
        }
        Assert.Equal("3", Rounds());
        // No key is pressed here: the notice goes and the count falls from 3 to 0 by itself within
        // these 8 seconds.
        Run(8);
        Assert.Null(Scenes.FindObject("Won"));
        Assert.Equal("0", Rounds());
    }

    /// <summary>Leaps where a step stops him, and over the fire.</summary>
    static void GoAlong(float to)
    {
        bool right = to > Player.Transform.Position.X;
        var key = right ? KeyCode.D : KeyCode.A;
        Devices.Press(key);
        // He stops .3 short on either side, since he moves on for .1 s between two looks at his
        // place. Each stretch has 12 seconds of game time.
        for (float end = Time.Now + 12; right ? Player.Transform.Position.X < to - .3f : Player.Transform.Position.X > to + .3f;)
        {
            Assert.True(Time.Now < end && !Player.isDead, $"gets no further than {Player.Transform.Position} on his way to {to}");
            float before = Player.Transform.Position.X;
            Run(.1f);
            float now = Player.Transform.Position.X;
            // Less than .05 in .1 s, which is under half a metre a second, means that something
            // stops him. The fire does not, so on the way right he also leaps between 23.2 and
            // 24.2.
            if (MathF.Abs(now - before) < .05f || right && now is > 23.2f and < 24.2f) Tap(KeyCode.Space, .2f);
        }
        Devices.Release(key);
        Run(.4f);
    }
}
