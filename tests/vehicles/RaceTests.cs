/*
 * Tests cars that drive themselves, and the closed path they follow. The race lets six of them go
 * round for 150 seconds and compares their progress; the cab is rung for with E, then boarded with
 * P, and both rides end in the local Arrives. The last test needs no cars: it lays a circuit
 * through four points and asks for positions along it.
 */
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
        // Progress in track lengths: the slowest must have done more than two rounds and the
        // fastest more than four.
        var rounds = field.ConvertAll(way => way.progressDistance / TestTrack.Length);
        Assert.True(rounds.Min() > 2 && rounds.Max() > 4, string.Join(' ', rounds));
    }

    [Fact]
    public void A_cab_comes_when_it_is_rung_for_and_takes_him_along()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(TestTrack.Recipe);
        Scenes.Load(0);
        Run(.6f);
        var body = Scenes.FindAll<playerController>().Find(one => !one.usedByAI);
        var calls = Scenes.FindAll<remoteVehicleNavmeshOverride>();
        // Taken from the first bell but watched on both rides, so the same car has to serve the
        // two bells.
        var driver = calls[0].mainVehicleAINavMesh;
        var call = calls[0];
        Transform car = driver.vehicleTransform, bell = call.Transform;
        body.Transform.SetPose(bell.ToWorldPoint(new(0, 0, -1)).WithY(0), bell.Rotation);
        body.playerCameraGameObject.Transform.Rotation = bell.Rotation;
        RunUntil(() => body.Get<usingDevicesSystem>().objectToUse?.Name == "Bell", 2);
        Run(.3f);
        Tap(KeyCode.E);
        // The car must be seen setting off first: Arrives waits for it to stand without a target,
        // which also holds before it starts.
        RunUntil(() => driver.followingTarget, 2);
        Arrives(call);
        // he gets in, and it takes him to the other bell
        body.Transform.Position = car.ToWorldPoint(new(1.7f, 0, -.9f));
        RunUntil(() => body.Get<usingDevicesSystem>().objectToUse == car.SceneObject, 3);
        Run(.2f);
        Tap(KeyCode.P);
        RunUntil(() => body.driving, 9);
        RunUntil(() => driver.followingTarget, 4);
        Arrives(calls.Find(other => other != call));
        Tap(KeyCode.E);
        RunUntil(() => !body.driving, 9);
        Run(1);
        Assert.True(body.playerOnGround && body.canMove);

        void Arrives(remoteVehicleNavmeshOverride to)
        {
            RunUntil(() => !driver.followingTarget && driver.m_Rigidbody.Velocity.Length() < .2f, 60);
            // Measured to the bell's own target place, where within 5 m is near enough.
            Assert.InRange(Vector3.Distance(driver.vehicleTransform.Position, to.targetTranform.Position), 0, 5);
        }
    }

    [Fact]
    public void A_circuit_is_closed_and_smooth()
    {
        WaypointCircuit circuit = new();
        SceneObject way = new("Circuit") { circuit };
        // A square with sides of 10, so the length is 40 and each corner lies at a multiple of 10.
        foreach (var place in (Vector3[])[default, new(0, 0, 10), new(10, 0, 10), new(10, 0, 0)])
        {
            SceneObject point = new("Point") { Position = place };
            way.Add(point);
            circuit.waypointList.Add(point.Transform);
        }
        Add(way);
        Assert.Equal(40, circuit.Length, .01f);
        // Distances wrap at both ends: 50 is the same place as 10, and -10 the same as 30, the
        // last corner.
        foreach (var (distance, place) in new[] { (0f, default(Vector3)), (10, new(0, 0, 10)), (40, default), (50, new(0, 0, 10)), (-10, new(10, 0, 0)) })
            Assert.InRange(Vector3.Distance(circuit.GetRoutePosition(distance), place), 0, .01f);
        // Steps of half a metre along the path must move the position by about as much, so it
        // neither jumps nor halts, not even at the corners.
        for (float at = 0; at < 40; at += .5f)
            Assert.InRange(Vector3.Distance(circuit.GetRoutePosition(at), circuit.GetRoutePosition(at + .5f)), .3f, .8f);
        // The two places lie nearest the corners at 10 and 20, yet 0 and 10 are expected: the
        // distance of the corner before.
        Assert.Equal((0f, 10f), (circuit.getProgressValue(new(0, 0, 11)), circuit.getProgressValue(new(12, 0, 11))));
    }
}
