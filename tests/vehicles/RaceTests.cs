namespace HollowHunt.Tests;

/// <summary>Drivers who aren't the player.</summary>
public class RaceTests : SceneTest
{
    [Fact]
    public void Six_go_round_and_round_and_whoever_falls_or_gets_stuck_goes_on()
    {
        foreach (var part in TestTrack.Build(race: true)) Add(part);
        Run(2);
        var field = Scenes.FindAll<WaypointProgressTracker>(inactiveToo: true);
        Assert.Equal(6, field.Count);
        Run(150);
        var rounds = field.ConvertAll(way => way.progressDistance / TestTrack.Length);
        Assert.True(rounds.Min() > 2 && rounds.Max() > 4, string.Join(' ', rounds));
    }

    [Fact]
    public void A_cab_comes_when_it_is_rung_for_and_takes_him_to_the_lake_and_back()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(TestTrack.Recipe);
        Scenes.Load(0);
        Run(.6f);
        var calls = Scenes.FindAll<remoteVehicleNavmeshOverride>();
        var driver = calls[0].mainVehicleAINavMesh;
        foreach (var call in calls.Append(calls[0]))
        {
            call.setVehicleNavMeshTargetPosition();
            RunUntil(() => driver.followingTarget, 2);
            RunUntil(() => !driver.followingTarget && driver.m_Rigidbody.Velocity.Length() < .2f, 60);
            Assert.InRange(Vector3.Distance(driver.vehicleTransform.Position, call.targetTranform.Position), 0, 5);
        }
    }

    [Fact]
    public void A_circuit_is_closed_and_smooth()
    {
        WaypointCircuit circuit = new();
        SceneObject way = new("Circuit") { circuit };
        foreach (var place in (Vector3[])[default, new(0, 0, 10), new(10, 0, 10), new(10, 0, 0)])
        {
            SceneObject point = new("Point") { Position = place };
            way.Add(point);
            circuit.waypointList.Add(point.Transform);
        }
        Add(way);
        Assert.Equal(40, circuit.Length, .01f);
        foreach (var (distance, place) in new[] { (0f, default(Vector3)), (10, new(0, 0, 10)), (40, default), (50, new(0, 0, 10)), (-10, new(10, 0, 0)) })
            Assert.InRange(Vector3.Distance(circuit.GetRoutePosition(distance), place), 0, .01f);
        for (float at = 0; at < 40; at += .5f)
            Assert.InRange(Vector3.Distance(circuit.GetRoutePosition(at), circuit.GetRoutePosition(at + .5f)), .3f, .8f);
        Assert.Equal((0f, 10f), (circuit.getProgressValue(new(0, 0, 11)), circuit.getProgressValue(new(12, 0, 11))));
    }
}
