/*
 * Checks single props, each in its own small scene: a healing station, a vending machine, a crate
 * that hurts, an object that is moved, turned and scaled by state names, and a clock. The
 * constructor gives each case a floor and a diary for event notes. Effects that build up over game
 * time are read after runs long enough for the speeds set there.
 */
namespace HollowHunt.Tests;

public class PropTests : SceneTest
{
    class Diary : Behaviour
    {
        public List<string> Lines = [];
        public void Note(string line) => Lines.Add(line);
    }

    readonly Diary diary = new();

    public PropTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        Add(new("Diary") { diary });
    }

    [Fact]
    public void A_station_heals_whoever_needs_it_and_stops_when_he_leaves_or_is_whole()
    {
        var player = Add(PlayerTemplate.Make(fromBehind: true)).GetBelow<playerController>();
        var life = player.Get<health>();
        SceneObject button = new("Button") { new BoxCollider { IsTrigger = true } };
        rechargerStation station = new() { healSpeed = 20, button = button };
        Add(new("Station") { Position = new(0, 0, 5), Parts = [station, new BoxCollider { IsTrigger = true, Size = new(2, 4, 2) }, button] });
        Run(.2f);
        player.Transform.Position = new(0, 0, 5);
        Run(.3f);
        Assert.False(station.buttonCollider.Enabled);

        applyDamage.checkToDamageQorvelCharacterExternally(50, player.SceneObject, null);
        Run(.1f);
        Assert.True(station.buttonCollider.Enabled);
        station.healPlayer();
        Run(1);
        // From 50 left, one second at 20 a second gives 70.
        Assert.Equal(70, life.healthAmount, 2f);
        player.Transform.Position = Vector3.Zero;
        Run(.5f);
        // Walking away ends the healing, and what he has gained stays with him.
        Assert.False(station.healing);
        Assert.InRange(life.healthAmount, 65, 75);

        player.Transform.Position = new(0, 0, 5);
        Run(.3f);
        station.healPlayer();
        // The missing 30 take about 1.5 seconds at this speed, half of the time allowed.
        RunUntil(() => station.fullyHealed, 3);
        Assert.Equal(100, life.healthAmount, .5f);
    }

    [Fact]
    public void A_machine_with_three_things_gives_three()
    {
        vendingMachine machine = new() { objectToSpawn = new("Sweet"), spawnPosition = diary.Transform, useSpawnLimitAmount = true, spawnLimitAmount = 3 };
        Add(new("Machine") { machine });
        for (int i = 0; i < 5; i++) machine.getObject();
        // The pattern itself is not added to the scene, so the three are what the machine made
        // from five calls.
        Assert.Equal(3, Scenes.Current.Roots.Count(thing => thing.Name == "Sweet"));
    }

    /// <summary>
    /// At 8 the crate is over the minimum of 5 and costs 8 times 2, leaving 84. At 2 it does touch
    /// the target, as 1.2 seconds take it 2.4 and the target's front is 1.75 away, but it does no
    /// harm and sends no event.
    /// </summary>
    [Theory]
    [InlineData(8, true)]
    [InlineData(2, false)]
    public void A_crate_hurts_only_when_it_comes_fast_enough(float speed, bool hurts)
    {
        health life = new() { healthAmount = 100 };
        Add(new("Target") { Position = new(0, 1, 5), Parts = [new BoxCollider { Size = new(2, 2, .5f) }, life] });
        checkCollisionToApplyDamage harm = new()
        {
            useMinimumCollisionSpeed = true, minimumCollisionSpeed = 5, applyDamageOnDetectedObject = true, damageMultiplierOnObjectDetected = 2,
            useEventOnCollision = true, eventOnCollision = { { diary.Note, "hit" } }
        };
        Body body = new() { Mass = 5, UseGravity = false };
        Add(new("Crate") { Position = new(0, 1, 3), Parts = [body, new BoxCollider(), harm] });
        body.Velocity = new(0, 0, speed);
        Run(1.2f);
        Assert.Equal(hurts ? 100 - speed * 2 : 100, life.healthAmount, 1f);
        Assert.Equal(hurts ? 1 : 0, diary.Lines.Count);
    }

    [Fact]
    public void Things_move_turn_and_grow_to_what_has_a_name()
    {
        moveObjectSmoothlySystem moves = new()
        {
            objectPositionStateInfoList = [new() { Name = "up", targetPosition = new(0, 3, 0), movementSpeed = 3 }, new() { Name = "down", movementSpeed = 3 }]
        };
        rotateObjectSmoothlySystem turns = new()
        {
            objectRotationStateInfoList = [new() { Name = "on", targetEuler = new(0, 90, 0), rotationSpeed = .5f, addRotationToCurrentValues = true }]
        };
        setObjectScaleSystem grows = new()
        {
            changeScaleSpeed = 2, scaleStateInfoList = [new() { Name = "large", objectScale = new(2), eventOnStopChangeScale = { { diary.Note, "large" } } }]
        };
        var thing = Add(new("Thing") { moves, turns, grows }).Transform;
        grows.objectToScale = thing;
        moves.moveObjectToPosition("up");
        turns.rotateObjectToRotation("on");
        grows.setScaleState("large");
        Run(1.1f);
        // This turn is added to the first, so 90 and 90 make 180. Half a turn can be read as 180
        // or -180, hence the absolute value below.
        turns.rotateObjectToRotation("on");
        Run(.6f);
        Assert.Equal(3, thing.Position.Y, .01f);
        Assert.Equal(180, MathF.Abs(thing.Angles.Y), .5f);
        Assert.Equal(2, thing.LocalScale.X, .01f);
        Assert.Equal(["large"], diary.Lines);

        moves.moveObjectToPosition("down");
        Run(.2f);
        // The new order comes while the thing is on its way down and has to replace the old one.
        moves.moveObjectToPosition("up");
        Run(1);
        Assert.Equal(3, thing.Position.Y, .01f);
    }

    [Fact]
    public void A_clock_goes_on_past_midnight()
    {
        // One minute before midnight at 30 times the speed: 2.1 seconds make 63, which carries
        // over into minutes, hours and a new day.
        clock time = new() { hours = 23, minutes = 59, speed = 30 };
        Transform hand = new SceneObject("hours").Transform;
        Add(new("Clock") { time, new SceneObject("seconds"), new SceneObject("minutes"), hand.SceneObject });
        Run(2.1f);
        Assert.Equal((0, 0), (time.hours, time.minutes));
        Assert.Equal(0, hand.LocalAngles.Y, .01f);
    }
}
