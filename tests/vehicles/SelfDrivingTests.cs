/*
 * Sends a self-driving car down a strip of ground to a goal behind one or more obstacles, and
 * checks that it gets past without shifting any of them.
 */
namespace HollowHunt.Tests;

/// <summary>Cars that find their way by themselves, or with a companion at the wheel.</summary>
public class SelfDrivingTests : SceneTest
{
    [Theory, InlineData("car"), InlineData("car across"), InlineData("person"), InlineData("person before it"), InlineData("crowd")]
    public void It_gets_round_whoever_is_in_its_way_and_touches_nobody(string who)
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 160) }] });
        Add(new("Map") { new NavSurface { Walker = new() { Radius = DrivesItself.Slim }, BakedLayers = GameLayers.Built } });
        var car = Estate.Make();
        var driver = DrivesItself.Give(car, stops: 4, fastest: 45);
        car.Transform.Position = new(0, .1f, -50);
        Add(car);
        Add(driver.m_Target.SceneObject);
        // Both car cases and the plain person share the last place, 0.3 m off the line from start
        // to goal.
        Vector3[] places = who switch
        {
            "person before it" => [new(0, 0, -45)], "crowd" => [new(-1, 0, 0), new(.6f, 0, 1), new(2, 0, 8), new(-3, 0, 22)], _ => [new(.3f, 0, 0)]
        };
        foreach (var place in places)
        {
            var other = who.Contains("car") ? Estate.Make() : StandIn.Make(Survivor.Creature, place);
            other.Transform.SetPose(place + new Vector3(0, .1f, 0), Quaternion.Euler(0, who == "car across" ? 90 : 0, 0));
            Add(other);
            met.Add(other);
        }
        Run(1);
        var before = met.ConvertAll(static one => one.Transform.Position);
        // The driver is switched on only now, after the obstacles have settled and their places
        // are noted.
        driver.SceneObject.Active = true;
        driver.follow(Add(new("Goal") { Position = new(0, 0, 60) }).Transform);
        driver.setTargetType(true, false);
        RunUntil(() =>
        {
            // Checked each time the condition is asked, so a touch fails the test when it happens
            // and not only at the end.
            for (int i = 0; i < met.Count; i++) Assert.InRange(Vector3.Distance(before[i], met[i].Transform.Position), 0, .15f);
            return car.Transform.Position.Z > 50;
        }, 60);
    }

    /// <summary>
    /// Filled in the same order as the noted places, since the two are compared by index.
    /// </summary>
    readonly List<SceneObject> met = [];
}
