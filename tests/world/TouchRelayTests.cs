/*
 * Tests a trigger that awaits one object: two visitors start inside it and then leave together.
 * Entering is reported for the awaited guest alone, leaving for both.
 */
namespace HollowHunt.Tests;

public class TouchRelayTests : SceneTest
{
    [Fact]
    public void Only_who_is_awaited_is_announced_but_everybody_who_leaves()
    {
        List<string> told = [];
        checkCollisionType relay = new()
        {
            onTriggerEnter = true, onTriggerExit = true, useEvents = true, useOnTriggerEnterEventWithObject = true, useOnTriggerExitEventWithObject = true
        };
        relay.onTriggerEnterEventWithObject.AddListener(who => told.Add($"{who.Name} comes"));
        relay.onTriggerExitEventWithObject.AddListener(who => told.Add($"{who.Name} goes"));
        Add(new("Plate") { relay, new BoxCollider { IsTrigger = true, Size = new(2) } });
        SceneObject Visitor(string name) => Add(new(name) { new Body { IsKinematic = true }, new SphereCollider() });
        SceneObject guest = Visitor("Guest"), stranger = Visitor("Stranger");
        // Set before the first run, so that it is known when the overlap is first noticed.
        relay.objectToCollide = guest;
        Run(.1f);
        guest.Transform.Position = stranger.Transform.Position = new(0, 10, 0);
        Run(.1f);
        // Sorted, because the order in which the two leave is not part of the rule.
        Assert.Equal(["Guest comes", "Guest goes", "Stranger goes"], told.Order());
    }
}
