/*
 * Checks how a putObjectSystem takes a key that comes into its trigger, draws it to its place and
 * notices when it is gone. A test first sets the options of slot and then calls Begin, which
 * builds the scene and starts counting the placed and removed events. After that the key is moved
 * by hand and time passes. Flags and counters are compared together, so an event that comes too
 * early or twice is found.
 */
namespace HollowHunt.Tests;

public class SlotTests : SceneTest
{
    readonly putObjectSystem slot = new() { objectNameToPlace = "Key", placeObjectPositionSpeed = 2 };
    /// <summary>
    /// The key has no weight and stays where a test puts it. It starts at Z 4, well outside the
    /// trigger, which reaches only .5 from the slot's centre.
    /// </summary>
    readonly SceneObject key = new("Key")
    {
        Position = new(0, 2, 4), Parts = [new Body { UseGravity = false }, new BoxCollider { Size = new(.2f) }, new objectToPlaceSystem { objectName = "Key" }]
    };
    int placed, removed;

    Vector3 Place => key.Transform.Position;

    void Begin()
    {
        SceneObject place = new("Place") { Position = new(0, 0, -.2f) };
        slot.placeToPutObject = place.Transform;
        slot.objectPlacedEvent.AddListener(() => placed++);
        slot.objectRemovedEvent.AddListener(() => removed++);
        Add(new("Slot") { Position = new(0, 2, 0), Parts = [new BoxCollider { IsTrigger = true, Size = new(1) }, place, slot] });
        Add(key);
        Run(.1f);
    }

    [Fact]
    public void A_key_slides_into_its_slot_once_it_is_turned_as_the_slot_is_and_comes_out_when_it_is_thrown_out()
    {
        (slot.useRotationLimit, slot.waitToObjectPlacedToCallEvent) = (true, true);
        Begin();
        // The key is inside the trigger but turned by 90 degrees, so the slot sees it and does not
        // take it. A turn of 20 degrees is near enough.
        key.Transform.SetPose(new(0, 2, .3f), Quaternion.Euler(0, 90, 0));
        Run(.5f);
        Assert.Equal((true, false, 0), (slot.objectInsideTrigger, slot.objectPlaced, placed));
        key.Transform.Rotation = Quaternion.Euler(0, 20, 0);
        Run(.1f);
        // The slot counts as filled as soon as it takes the key, while the event waits until the
        // key has slid to its place.
        Assert.Equal((true, 0), (slot.objectPlaced, placed));
        Run(.5f);
        Assert.Equal((1, true), (placed, Place.Same(slot.placeToPutObject.Position)));

        slot.dropCurrentObjectPlaced(true);
        Run(1);
        Assert.Equal((1, 1, false), (placed, removed, slot.objectPlaced));
        Assert.True(Place.Z > 1 && key.Transform.Parent == null);
    }

    [Fact]
    public void What_is_taken_out_a_little_way_slides_back_without_a_word()
    {
        (slot.useLimitToCheckIfObjectRemoved, slot.minDistanceToRemoveObject) = (true, .6f);
        Begin();
        key.Transform.Position = new(0, 2, .2f);
        Run(1);
        var fits = key.Get<objectToPlaceSystem>();
        // The limit is .6. Taken out by .3 the key slides back and neither event is raised; by 1
        // it counts as removed. The short way comes first because the long one leaves the slot
        // empty.
        foreach (float away in (float[])[.3f, 1])
        {
            fits.setObjectInGrabbedState(true);
            key.Transform.Position = slot.placeToPutObject.Position + new Vector3(0, 0, away);
            Run(.1f);
            fits.setObjectInGrabbedState(false);
            Run(.6f);
            Assert.Equal(away < .6f ? (1, 0, true) : (1, 1, false), (placed, removed, slot.objectPlaced));
        }
    }

    [Fact]
    public void A_slot_for_one_thing_notices_that_it_is_taken_though_it_has_no_name()
    {
        (slot.useCertainObjectToPlace, slot.certainObjectToPlace) = (true, key);
        // Without this component the key carries no name for the slot to compare, so it can be
        // known only as the certain object.
        key.Get<objectToPlaceSystem>().DestroyNow();
        Begin();
        key.Transform.Position = new(0, 2, .2f);
        Run(1);
        Assert.Equal((true, 1, 0), (slot.objectPlaced, placed, removed));
        // This state says that somebody holds the key. The slot's own object serves as the holder,
        // as the test has no character.
        key.Add(new grabbedObjectState { currentHolder = slot.SceneObject, grabbed = true });
        key.Transform.Position = new(0, 2, 3);
        Run(.1f);
        Assert.Equal((false, 1, 1), (slot.objectPlaced, placed, removed));
    }

    [Fact]
    public void A_slot_waits_for_those_before_it_and_leaves_what_just_left_alone_for_a_moment()
    {
        (slot.needsOtherObjectPlacedBefore, slot.numberOfObjectsToPlaceBefore) = (true, 1);
        slot.updateTriggerStateAfterWait = true;
        Begin();
        key.Transform.Position = new(0, 2, .2f);
        // The key is within reach, but one other thing has to be placed first, so it is left
        // alone.
        Run(.3f);
        Assert.False(slot.objectPlaced);
        key.Transform.Position = new(0, 2, 3);
        Run(.1f);
        // The condition is met while the key is outside. It comes back right after it left, is
        // still refused after .4 seconds, and has been taken by .9.
        slot.increaseNumberObjectsPlaced();
        key.Transform.Position = new(0, 2, .2f);
        Run(.4f);
        Assert.False(slot.objectPlaced);
        Run(.5f);
        Assert.Equal((true, 1), (slot.objectPlaced, placed));
    }
}
