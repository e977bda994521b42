namespace HollowHunt.Tests;

/// <summary>Drivers who aren't the player.</summary>
public class RaceTests : SceneTest
{
    [Fact]
    public void Try()
    {
        foreach (var part in TestTrack.Build(race: true)) Add(part);
        Run(1);
        var trackers = Scenes.FindAll<WaypointProgressTracker>(inactiveToo: true);
        for (int i = 0; i < 2; i++)
        {
            Run(4);
            Console.WriteLine($"{Time.Now:0} " + string.Join(" | ", trackers.Select(t =>
            {
                var hub = t.vehicleTransform.Get<vehicleHUDManager>();
                return $"{hub.vehicleName[..4]} {t.progressDistance / TestTrack.Length:0.00} {hub.mainRigidbody.Velocity.Length() * 3.6f:0} " +
                    $"h{hub.healthAmount:0}{(hub.isBeingDriven ? "" : " EMPTY")} ({t.vehicleTransform.Position.X:0},{t.vehicleTransform.Position.Z:0})";
            })));
        }
    }
}
