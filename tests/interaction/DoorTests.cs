/*
 * Checks the door between two rooms from both sides: where it stops the player, what the hint
 * offers and which way the leaf swings, each read only after game time has run.
 */
namespace HollowHunt.Tests;

/// <summary>Doors as the player meets them.</summary>
public class DoorTests : TwoRooms
{
    [Fact]
    public void A_closed_door_stops_the_player_until_the_key_in_the_hint_is_pressed()
    {
        Enter(new(0, 0, -2));
        WalkOn(2);
        Assert.True(player.Transform.Position.Z < -.2f, $"went through the door to {player.Transform.Position}");
        Assert.Equal("E Open", Hint);

        Tap(KeyCode.E);
        Run(1);
        Assert.True(door.isDoorOpened());
        Assert.Equal("E Close", Hint);
        door.closeDoors();
        // The hint has to change within a tenth of a second of the order to close.
        Run(.1f);
        Assert.Equal("E Open", Hint);
        Run(1);
        Tap(KeyCode.E);
        Run(1);
        WalkOn(2);
        Assert.True(player.Transform.Position.Z > 1, $"stopped at {player.Transform.Position}");
    }

    [Fact]
    public void A_door_opens_away_from_either_side_and_shuts_behind_whoever_stands_in_it()
    {
        Enter(new(0, 0, -1.2f));
        Tap(KeyCode.E);
        Run(1);
        var leaf = door.doorsInfo[0].doorMesh.Transform;
        // The player stands at negative Z, so a leaf that points along positive Z has swung away
        // from him.
        Assert.True(leaf.Right.Z > .9f, $"the leaf points to {leaf.Right}");

        player.Transform.Position = new(0, 0, .1f);
        Run(.2f);
        door.closeDoors();
        Run(1.5f);
        Assert.True(door.isDoorClosed());
        WalkOn(1.5f);
        Assert.True(player.Transform.Position.Z > 1, $"held by the door at {player.Transform.Position}");
        Run(.3f);
        player.Transform.Position = new(0, 0, 1);
        Run(.3f);
        // At eye height the line crosses the doorway, so it has to hit the shut leaf.
        Assert.True(Physics.Line(new(0, 1.6f, 1), new(0, 1.6f, -1), GameLayers.Ground, triggers: false), "a closed door hides nobody");
    }
}
