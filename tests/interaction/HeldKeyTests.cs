/*
 * Plays written key scripts at a winch and checks that only a long press moves its gate, first
 * open and then shut.
 */
namespace HollowHunt.Tests;

/// <summary>A winch too heavy for a touch of the key.</summary>
public class HeldKeyTests : SceneTest
{
    [Fact]
    public void It_turns_for_whoever_holds_the_key_long_enough()
    {
        foreach (var part in Yard.Build(new DoorsAndHiding(), new Guide())) Add(part);
        Run(1);
        var gate = Scenes.FindAll<doorSystem>().Single(door => door.SceneObject.Name == "Gate");
        var before = Scenes.FindObject("Winch").Transform;
        var place = before.ToWorldPoint(new(0, -Usable.High, -.9f));
        // Invariant text keeps the decimal points whatever the machine's culture. Presses of .1
        // and .8 seconds leave the gate shut, while 1.7 is enough.
        Play(FormattableString.Invariant($"at {place.X} {place.Y} {place.Z} {before.Angles.Y}\n wait 1\n key E .1\n wait 2\n key E .8\n wait 2"));
        Assert.Equal(doorSystem.doorCurrentState.closed, gate.doorState);

        Play("key E 1.7\n wait 2");
        Assert.Equal(doorSystem.doorCurrentState.opened, gate.doorState);
        Play("key E 1.7\n wait 2");
        Assert.Equal(doorSystem.doorCurrentState.closed, gate.doorState);
    }
}
