/*
 * Makes flight something that is earned on the spot. Give puts a flySystem on the character with
 * its mode still disabled, Build sets a glowing ring with a trigger into the scene, and FlightRing
 * enables the mode for whoever enters and sends him straight into the air. Moves supplies the
 * animation state for it, and HasUse reads the flag that Give leaves false.
 */
namespace HollowHunt;

/// <summary>Whoever has stepped into the ring can fly, from then on and everywhere.</summary>
sealed class Flying : WayAbout
{
    /// <summary>
    /// Shared by the transition in Moves and by movementID in Give; if the two differed, the fly
    /// system would ask for a state that the transition doesn't answer to.
    /// </summary>
    const int InFlight = 8632964;

    public override string Name => "Flying";
    public override string Hint => "Step into the ring, and look where you want to go";
    public override Stretch Stretch => Stretch.Flight;
    public override While During => While.OnFoot | While.Soaring;
    /// <summary>
    /// The pattern is also false where there is no fly system, so such a character needs no check
    /// of his own.
    /// </summary>
    public override bool HasUse(playerComponentsManager who) => who.mainFlySystem is { flyModeEnabled: true };

    public override KeyAction[] Keys => [new("Fly or land", KeyCode.F3) { Pressed = c => new() { c.mainFlySystem.inputToggleFlyingMode } }];

    public override Moves Moves(Creature who) => new()
    {
        FromAny = [On("In Flight", InFlight, .25f)],
        States =
        [
            new("In Flight", new Blend(BodyParameter.Stands)
            {
                { -1, Clips.FlyDown },
                {
                    0, new Blend("Horizontal Action", "Vertical Action")
                    {
                        { 0, 0, Clips.Hover }, { 0, 1, Clips.Fly }, { 0, -1, Clips.FlyBack }, { 1, 0, Clips.FlyRight }, { -1, 0, Clips.FlyLeft }
                    }
                },
                { 1, Clips.FlyUp },
            }) { Softness = .08f, Next = Off },
        ],
    };

    public override void Give(playerComponentsManager character, SceneObject player) => Teach(character, new flySystem
    {
        behaviorName = Name, canBeActivatedIfOthersBehaviorsActive = true, listOfBehaviorToDisableOnActive = ["Jetpack", "Glider"], movementID = InFlight,
        // 11 m/s, and 24 with all his strength
        flyModeEnabled = false, flyForce = 1150, flyVerticalSpeedMultiplier = 1, flyHorizontalSpeedMultiplier = .8f, flyMoveUpSpeed = 800,
            flyMoveDownSpeed = 800,
        airFriction = 1.5f, flyTurboSpeed = 2.2f, maxFlyVelocity = 4000, shakeCameraStateName = "Sprint Shake",
        setNewDashID = true, newDashID = Dashing.InFlight,
    });

    public override void Build(Site at)
    {
        var ring = at.At(0, 0, 1.8f);
        // 24 bars at 15 degrees close the full 360. Each reaches .14 to both sides at a radius of
        // 1.05, which is about 15.2 degrees, so neighbours just overlap and leave no gap.
        for (int i = 0; i < 24; i++)
            ring.Turned(i * 15).Tube(Stuffs.Glow(new Color(.4f, .8f, 1) * 2), new(-.14f, .05f, 1.05f), new(.14f, .05f, 1.05f), .035f, sides: 6);
        ring.At(0, 1, 0).Put(new("Ring")
        {
            new BoxCollider { IsTrigger = true, Size = new(1.4f, 2, 1.4f) }, new FlightRing(),
            new Light { Color = new(.4f, .8f, 1), Intensity = 3, Range = 5 }
        });
    }
}

/// <summary>Lets whoever steps in fly.</summary>
public class FlightRing : Behaviour
{
    protected override void OnTriggerEnter(Collider other)
    {
        // Leaves out whatever is no character, has no fly system or is flying already.
        if (other.Get<playerComponentsManager>()?.mainFlySystem is not { flyModeActive: false } wings) return;

        wings.setFlyModeEnabledState(true);
        wings.enableOrDisableFlyingMode(true);
    }
}
