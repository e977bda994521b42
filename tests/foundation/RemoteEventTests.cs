/*
 * Checks the ways in which one object sets off events on another. A remoteEventSystem holds named
 * events, a remoteEventActivator calls them on a given object, and a remoteEventSearcher calls
 * them on objects it finds by id. An eventTriggerSystem runs lists of steps when something enters
 * or leaves its volume. All of them end at Bell, whose list Rung shows what was called, with which
 * value and in what order.
 */
namespace HollowHunt.Tests;

public class RemoteEventTests : SceneTest
{
    /// <summary>
    /// Each overload of Ring leaves a different kind of value, an empty text, a number or a bool,
    /// so the list also tells which one was chosen.
    /// </summary>
    class Bell : Behaviour
    {
        public List<object> Rung = [];
        public void Ring() => Rung.Add("");
        public void Ring(float amount) => Rung.Add(amount);
        public void Ring(bool state) => Rung.Add(state);
        public void Meet(SceneObject who) => Rung.Add(who.Name);
    }

    /// <summary>
    /// The events hold its methods directly, so it needs no place in the scene until functions are
    /// called by name on its object.
    /// </summary>
    readonly Bell bell = new();

    SceneObject House(string name, params remoteEventSystem.eventInfo[] events) => new(name) { new remoteEventSystem { eventInfoList = [.. events] } };

    [Fact]
    public void A_call_finds_the_first_enabled_event_of_its_name_and_its_kind()
    {
        // The first is off and is passed over. The second takes an amount and switches itself off
        // after one use. The third takes a bool, and its plain call rings with a fixed 2.
        var table = Add(House("House",
            new() { Name = "Ring", eventEnabled = false, eventToActive = { bell.Ring, bell.Ring } },
            new()
            {
                Name = "Ring", disableEventAfterActivation = true, eventToActive = { bell.Ring }, useAmountOnEvent = true, eventToActiveAmount = { bell.Ring }
            },
            new() { Name = "Ring", eventToActive = { { bell.Ring, 2f } }, useBoolOnEvent = true, eventToActiveBool = { bell.Ring } })).Get<remoteEventSystem>();

        // The second event gives 3 and goes off, so the plain call reaches the third and gives 2,
        // and the bool gives true. The next amount finds no event of its kind, and "ring" fails
        // because case counts.
        table.callRemoteEventWithAmount("Ring", 3);
        table.callRemoteEvent("Ring");
        table.callRemoteEventWithBool("Ring", true);
        table.callRemoteEventWithAmount("Ring", 3);
        table.callRemoteEvent("ring");
        Assert.Equal([3f, 2f, true], bell.Rung);

        table.setRemoteEventsEnabledState(false);
        table.callRemoteEvent("Ring");
        Assert.Equal(3, bell.Rung.Count);
    }

    [Fact]
    public void Several_events_are_called_on_one_object_or_on_all_that_carry_an_id()
    {
        var near = Add(House("Near",
            new remoteEventSystem.eventInfo { Name = "Ring", eventToActive = { bell.Ring }, useAmountOnEvent = true, eventToActiveAmount = { bell.Ring } }));
        var asleep = House("Asleep", new remoteEventSystem.eventInfo { Name = "Ring", eventToActive = { { bell.Ring, 9f } } });
        // It is inactive, and the searcher below must reach it all the same.
        asleep.Active = false;
        asleep.Get<remoteEventSystem>().remoteEventSystemID = 5;
        Add(asleep);

        // With the list in use, the name still comes from the activator itself, so the entry's
        // "ignored" has no effect. The first entry makes a plain call, the second one with 4.
        remoteEventActivator activator = new()
        {
            remoteEventToCall = "Ring", useRemoveEventInfoList = true,
            removeEventInfoList = { new() { remoteEventToCall = "ignored" }, new() { useAmount = true, amountValue = 4 } },
        };
        Add(new("Button") { activator });
        activator.callRemoteEvent(near);
        Assert.Equal(["", 4f], bell.Rung);

        remoteEventSearcher searcher = new()
        {
            remoteEventSearcherInfoList =
            {
                new() { Name = "All", remoteEventToCall = "Ring", useFindObjectsOnScene = true, searchRemoteEventByID = true, remoteEventIDToSearch = 5 }
            },
        };
        Add(new("Horn") { searcher });
        searcher.activateRemoteEventSearcher("All");
        // The house with id 5 answers with its fixed 9. The near one has not been given that id,
        // so the count goes from 2 to 3.
        Assert.Equal(9f, bell.Rung[^1]);
        Assert.Equal(3, bell.Rung.Count);
    }

    [Fact]
    public void A_volume_calls_its_list_step_by_step_and_only_once()
    {
        var home = Add(new("Bell") { bell });
        // The delays add up: the first step comes after 1 second, the second .5 later, at 1.5. A
        // function that nobody has is passed over.
        eventTriggerSystem trigger = new()
        {
            useTagToTrigger = true, tagNeededToTrigger = "Player",
            eventList =
            {
                new() { secondsDelay = 1, objectToCall = home, functionNameList = { "Ring", "nobody has this" } },
                new() { secondsDelay = .5f, objectToCall = home, sendObjectDetected = true, sendObjectDetectedFunction = "Meet" },
            },
        };
        Add(new("Volume") { new BoxCollider { IsTrigger = true, Size = new(2, 2, 2) }, trigger });
        RunFrame();

        var ada = Add(new("Ada") { Tag = "Player" });
        // Without gravity she stays at the origin, inside the volume, while the steps run.
        ada.Add(new Body { UseGravity = false });
        ada.Add(new SphereCollider());
        Run(.9f);
        Assert.Empty(bell.Rung);
        // 1.2 seconds have gone by now, and 1.7 after the next run, so each check falls between
        // two steps or after the last.
        Run(.3f);
        Assert.Equal([""], bell.Rung);
        Run(.5f);
        Assert.Equal(["", "Ada"], bell.Rung);

        // The list has run and doesn't start again until it is reset.
        trigger.checkTriggerEventEnterType(ada);
        Run(2);
        Assert.Equal(2, bell.Rung.Count);
        trigger.resetEventTriggered();
        // After the reset the bell's object lacks the tag, and Ada goes out while the trigger
        // listens for coming in, so neither starts the list. Two seconds would be enough for both
        // steps.
        trigger.checkTriggerEventEnterType(home);
        trigger.checkTriggerEventExitType(ada);
        Run(2);
        Assert.Equal(2, bell.Rung.Count);
    }

    [Fact]
    public void A_volume_tells_coming_from_going_and_says_what_it_lacks()
    {
        // The checks are called by hand, so the volume needs no collider. Without delays the lists
        // run within the call, and no frame is needed before the asserts.
        eventTriggerSystem trigger = new()
        {
            triggerEventType = eventTriggerSystem.triggerType.both, justCallOnTrigger = true, dontUseDelay = true, callFunctionEveryTimeTriggered = true,
            enterEventList = { new() { useEventFunction = true, eventFunction = { { bell.Ring, true } } } },
            exitEventList = { new() { useEventFunction = true, eventFunction = { { bell.Ring, false } } }, new() { functionNameList = { "Ring" } } },
        };
        Add(new("Volume") { trigger });
        trigger.checkTriggerEventEnterType(trigger.SceneObject);
        trigger.checkTriggerEventExitType(trigger.SceneObject);
        Assert.Equal([true, false], bell.Rung);
        // The last step names a function but no object to call it on, which is warned about with
        // the name of the volume.
        AssertLogged("WARNING: no object to call has been configure on the event trigger system Volume");
    }
}
