/*
 * Checks three senders of messages, a task counter, a ray and the states of an animation, by
 * letting them write into one Diary and comparing its lines. The constructor puts the Diary into
 * the scene before a test begins. The counter and the ray reach it through events that hold the
 * method and its argument, the animation through the method's name.
 */
namespace HollowHunt.Tests;

public class RelayTests : SceneTest
{
    class Diary : Behaviour
    {
        public List<string> Lines = [];
        /// <summary>
        /// The animation hooks find this method by the text "Note", so a new name must be changed
        /// there too.
        /// </summary>
        public void Note(string line) => Lines.Add(line);
    }

    readonly Diary diary = new();

    public RelayTests() => Add(new("Diary") { diary });

    [Fact]
    public void Tasks_count_once_each_in_their_order_and_an_undone_one_opens_the_count_again()
    {
        taskCounterSystem tasks = new()
        {
            makeTasksInOrderEnabled = true, resetTaskCounterOnIncorrectOrder = true, checkIfUndoTaskComplete = true,
            taskInfoList = [new() { taskName = "a" }, new() { taskName = "b" }],
            eventOnTaskCounterComplete = { { diary.Note, "done" } }, eventOnUndoTaskComplete = { { diary.Note, "undone" } },
        };
        // The second "a" must neither count nor pass for a step out of order: a reset there would
        // leave "b" as the wrong first task, and "done" would be missing.
        foreach (string task in (string[])["a", "a", "b"]) tasks.addTaskCompleteState(task);
        Assert.Equal(["done"], diary.Lines);
        tasks.removeTaskCompleteState("b");
        tasks.addTaskCompleteState("b");
        Assert.Equal(["done", "undone", "done"], diary.Lines);

        tasks.resetTaskCounterAndDisableTaskComplete();
        tasks.resetTasksListCompleteState();
        // Both resets have run, so "b" comes before "a" again and the counter stays at 0.
        tasks.addTaskCompleteState("b");
        Assert.Equal(0, tasks.currentTaskCounter);

        // a round that begins anew by itself
        tasks.resetCounterOnTaskComplete = true;
        diary.Lines.Clear();
        // No reset is called between the rounds; the second "done" shows that the counter and the
        // tasks' states both began anew.
        foreach (string task in (string[])["a", "b", "a", "b"]) tasks.addTaskCompleteState(task);
        Assert.Equal(["done", "done"], diary.Lines);
    }

    [Fact]
    public void A_ray_tells_each_thing_once_until_it_has_lost_it()
    {
        remoteEventSystem events = new() { eventInfoList = [new() { Name = "found", eventToActive = { { diary.Note, "found" } } }] };
        var thing = Add(new("Thing") { Position = new(0, 0, 5), Parts = [new BoxCollider(), events] });
        Add(new("Eye")
        {
            new eventObjectFoundOnRaycastSystem
            {
                raycastTransform = Add(new("Ray")).Transform, rayDistanceToCheckObjectFound = 10, layerToCheckObjectFound = Layers.Everything,
                checkObjectsOnUpdate = true, checkEventsOnRemoteEventSystem = true, remoteEventToCall = "found"
            },
        });
        Run(.3f);
        Assert.Equal(["found"], diary.Lines);
        // Five metres aside the thing is off the ray, long enough for a check to miss it. Back in
        // place it counts as newly found, which makes the second line.
        thing.Transform.Position = new(5, 0, 5);
        Run(.1f);
        thing.Transform.Position = new(0, 0, 5);
        Run(.1f);
        Assert.Equal(2, diary.Lines.Count);
    }

    [Fact]
    public void States_of_an_animation_tell_when_they_begin_and_end()
    {
        var none = Skeleton.Of(new SceneObject("None"));
        Clip Still(string name) => new ObjectClip(name, 1) { Loops = true }.On(none);
        // With its enter event off, this state writes nothing when the animator starts in it, so
        // "left" is the first line and must come before "goes".
        State waiting = new("Waiting", Still("Waiting"))
        {
            Next = [new("Going", 0, "Go")],
            Hooks = [new animatorTriggerEnterExitEvent { eventEnterEnabled = false, exitEventMessage = "Note", exitEventMessageParameter = "left" }]
        };
        State going = new("Going", Still("Going")) { Hooks = [new animatorTriggerEvent { eventMessage = "Note", eventMessageParameter = "goes" }] };
        Animator animator = new() { Skeleton = none, Machine = new() { Parameters = { "Go" }, Layers = [new("Base") { States = [waiting, going] }] } };
        diary.SceneObject.Add(animator);
        Run(.1f);
        animator.SetBool("Go", true);
        Run(.1f);
        Assert.Equal(["left", "goes"], diary.Lines);
    }
}
