namespace HollowHunt.Tests;

/// <summary>The whole house: behind most walls there is something else to use.</summary>
public class RoomsSideBySideTests : HouseTest
{
    [Fact]
    public void Whoever_stands_before_a_device_is_offered_that_one()
    {
        Visit();
        var finder = visitor.Get<usingDevicesSystem>();
        List<string> wrong = [];
        foreach (var prompt in Scenes.FindAll<deviceStringAction>())
        {
            // the drawer is shut, the lift has a door, and the sentry walks about
            if (prompt.deviceName is "Sheet of music" or "Lift" or "Sentry") continue;

            var place = prompt.Transform.ToWorldPoint(new(0, 0, -.7f));
            float floor = place.Y > House.Storey ? House.Storey : 0;
            Play(FormattableString.Invariant($"at {place.X} {floor + .03f} {place.Z} {prompt.Transform.Angles.Y}\n wait .3"));
            if (finder.objectToUse != prompt.SceneObject) wrong.Add($"{prompt.deviceName}: {finder.objectToUse?.Name ?? "nothing"}");
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }
}
