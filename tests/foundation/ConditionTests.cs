/*
 * Checks when condition places answer yes or no, and to whom. Place puts a condition on a trigger
 * box at the origin, and its two events write to the shared list told. Visitor makes a character
 * outside the box, and the tests move it in or out by setting its position, then run some time so
 * that the physics and the repeated checks can notice. Some tests also ask the condition directly
 * for its result.
 */
namespace HollowHunt.Tests;

/// <summary>Places that ask something of whoever stands in them.</summary>
public class ConditionTests : SceneTest
{
    readonly List<string> told = [];

    /// <summary>A trigger at the origin, through which one may fall.</summary>
    T Place<T>(T condition) where T : QorvelConditionInfo
    {
        condition.conditionCheckEnabled = true;
        // Mask 1 has only bit 0 set, so it covers layer 0 alone.
        condition.layermaskToCheck = 1;
        condition.eventOnConditionComplete.AddListener(() => told.Add("yes"));
        condition.eventOnConditionNotComplete.AddListener(() => told.Add("no"));
        // The box reaches .5 to each side and 20 up and down: a visitor at x = 5 is outside, one
        // at y = 5 is still inside.
        Add(new("Place") { condition, new BoxCollider { IsTrigger = true, Size = new(1, 40, 1) } });
        return condition;
    }

    static (playerComponentsManager Hub, Transform Body) Visitor(params Component[] parts)
    {
        // Without gravity the visitor stays at the height where a test puts it.
        var tree = Add(KitCharacter.Make("Visitor", others: [new Body { UseGravity = false }, new CapsuleCollider(), .. parts]));
        var hub = tree.GetBelow<playerComponentsManager>();
        hub.mainQorvelConditionSystem = new();
        hub.SceneObject.Add(hub.mainQorvelConditionSystem);
        // Set by hand from the given parts; it stays null if the visitor brings no melee system.
        hub.mainGrabbedObjectMeleeAttackSystem = parts.OfType<grabbedObjectMeleeAttackSystem>().FirstOrDefault();
        hub.Transform.Position = new(5, 0, 0);
        return (hub, hub.Transform);
    }

    [Fact]
    public void A_place_tells_each_change_of_what_is_in_the_hand_while_somebody_stands_there()
    {
        grabbedObjectMeleeAttackSystem hand = new();
        var (_, body) = Visitor(hand);
        Place(new QorvelMeleeConditionSystem { checkIfWeaponOnHand = true, checkConditionOnCoroutine = true, checkBothConditionsOnCoroutineUpdate = true });
        Run(.2f);
        Assert.Empty(told);

        // He enters with an empty hand, takes something and lets it go: no, yes, no. Each state
        // lasts .2 seconds, but it is told once and not at each check.
        body.Position = Vector3.Zero;
        Run(.2f);
        hand.carryingObject = true;
        Run(.2f);
        hand.carryingObject = false;
        Run(.2f);
        Assert.Equal(["no", "yes", "no"], told);

        // Outside the box a full hand is nobody's business, so the count stays at three.
        body.Position = new(5, 0, 0);
        Run(.2f);
        hand.carryingObject = true;
        Run(.2f);
        Assert.Equal(3, told.Count);
    }

    [Fact]
    public void A_place_that_wants_one_answer_asks_once_and_then_whoever_is_still_there()
    {
        var (_, first) = Visitor(new grabbedObjectMeleeAttackSystem { carryingObject = true });
        var (_, second) = Visitor(new grabbedObjectMeleeAttackSystem());
        var place =
            Place(new QorvelMeleeConditionSystem { checkIfWeaponOnHand = true, checkConditionOnCoroutine = true, stopCoroutineOnConditionComplete = true });
        // Both visitors are outside while the place starts, so the first one's move is a true
        // entry.
        Run(.1f);
        first.Position = new(0, 0, .2f);
        Run(.2f);
        // A single yes in .2 seconds shows that the checks end with the first success.
        Assert.Equal(["yes"], told);

        // Five up is within the box. The latest to enter is now the one asked, and his hand is
        // empty.
        second.Position = new(0, 5, 0);
        Run(.1f);
        Assert.False(place.checkIfConditionCompleteAndReturnResult());
        // At x = 5 the second is out, so the question falls back to the first, who never left and
        // still carries something.
        second.Position = new(5, 5, 0);
        Run(.1f);
        Assert.True(place.checkIfConditionCompleteAndReturnResult());
    }

    [Fact]
    public void Whoever_is_destroyed_inside_is_asked_no_more()
    {
        var (_, body) = Visitor(new grabbedObjectMeleeAttackSystem { carryingObject = true });
        Place(new QorvelMeleeConditionSystem { checkIfWeaponOnHand = true, checkConditionOnCoroutine = true });
        body.Position = Vector3.Zero;
        Run(.2f);
        Assert.NotEmpty(told);

        body.SceneObject.Destroy();
        // One frame lets the destruction take effect before the answers are counted; later ones
        // would be too many.
        RunFrame();
        int before = told.Count;
        Run(.2f);
        Assert.Equal(before, told.Count);
    }

    [Fact]
    public void A_vehicle_that_is_too_fast_lets_nobody_on_and_needs_no_player()
    {
        Body car = new() { UseGravity = false };
        Add(new("Car") { Position = new(0, 9, 0), Parts = [car, new BoxCollider()] });
        // No visitor is made here, so the answer rests on the car's speed alone: standing still
        // passes, 4 is over the limit of 3.
        var slow = Place(new QorvelVehicleConditionSystem { checkMaxSpeedToGetOn = true, maxSpeedToGetOn = 3, mainVehicleRigidbody = car });
        RunFrame();
        Assert.True(slow.checkIfConditionCompleteAndReturnResult());
        car.Velocity = new(0, 0, 4);
        Assert.False(slow.checkIfConditionCompleteAndReturnResult());

        QorvelMeleeConditionSystem nobody = Place(new QorvelMeleeConditionSystem());
        Assert.False(nobody.checkIfConditionCompleteAndReturnResult());
        AssertLogged("no player controller has been assigned");
        // Both entries come from the vehicle's place. The one without a player returns false and
        // logs it, but calls neither event.
        Assert.Equal(["yes", "no"], told);
    }
}
