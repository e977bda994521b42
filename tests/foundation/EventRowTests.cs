/*
 * Checks systems that call events after delays, by chance, or while a character stands idle, and
 * one that changes a character's abilities. Telling makes an event that writes its word into the
 * shared list told, so the order and number of calls can be read from that list. The tests start a
 * system, run the game for a stretch chosen to end between two due times, and compare. The margins
 * matter: changing a delay means working out the run times again.
 */
namespace HollowHunt.Tests;

/// <summary>Rows of events in time, by lot, and of characters that stand around.</summary>
public class EventRowTests : SceneTest
{
    readonly List<string> told = [];

    EventList Telling(string what)
    {
        EventList list = new();
        list.AddListener(() => told.Add(what));
        return list;
    }

    /// <summary>
    /// The delays are a 2, b .5 and c 1. Side by side they give b, c, a, all by 2.1. One after
    /// another they fall due at 2, 2.5 and 3.5, so 2.1 hears only a and 4 hears all. At speed 4 the
    /// last comes at 3.5 / 4 = .875, before 1.
    /// </summary>
    [Theory]
    [InlineData(false, 1, 2.1f, "bca"), InlineData(true, 1, 2.1f, "a"), InlineData(true, 1, 4, "abc"), InlineData(true, 4, 1, "abc")]
    public void Events_come_each_in_its_time(bool oneAfterAnother, float speed, float after, string expected)
    {
        eventInfoSystem row = new()
        {
            useAccumulativeDelay = oneAfterAnother, useSpeedMultiplier = true, speedMultiplier = speed,
            eventInfoList = [new() { delayToActivate = 2, eventToUse = Telling("a") }, new() { delayToActivate = .5f, eventToUse = Telling("b") },
                new() { delayToActivate = 1, eventToUse = Telling("c") }],
        };
        Add(new("Row") { row });
        row.activateActionEventInfoList();
        Run(after);
        Assert.Equal(expected, string.Concat(told));
        // Fewer than three letters means that events are still waiting, so the row must still be
        // running.
        Assert.Equal(expected.Length < 3, row.eventInProcess);
    }

    [Fact]
    public void A_row_that_is_called_again_begins_anew_and_says_so()
    {
        eventInfoSystem row = new()
        {
            useEventOnStopCoroutineIfActive = true, eventOnStopCoroutineIfActive = Telling("stop"),
            eventInfoList = [new() { delayToActivate = 1, eventToUse = Telling("a") }]
        };
        Add(new("Row") { row });
        row.activateActionEventInfoList();
        Run(.6f);
        // The delay of 1 starts over here. After the next .6 the first call is 1.2 old, but the
        // second only .6, so just the stop is heard; another .6 brings a.
        row.activateActionEventInfoList();
        Run(.6f);
        Assert.Equal(["stop"], told);
        Run(.6f);
        Assert.Equal(["stop", "a"], told);
    }

    [Fact]
    public void An_event_can_stop_its_own_row_or_begin_it_anew()
    {
        eventInfoSystem row = new()
        {
            eventInfoList = [new() { delayToActivate = .5f, eventToUse = Telling("a") }, new() { delayToActivate = .5f, eventToUse = Telling("b") }]
        };
        Add(new("Row") { row });
        // The last event starts the row again from inside its own call, while the row is still
        // working through its list.
        row.eventInfoList[1].eventToUse.AddListener(row.activateActionEventInfoList);
        row.activateActionEventInfoList();
        Run(.8f);
        Assert.True(row.eventInProcess);
        // Both events wait .5 side by side, so pairs come at about .5 and 1. By 1.2 that makes
        // abab.
        Run(.4f);
        Assert.Equal("abab", string.Concat(told));

        // The stop is added after the listener that tells, so at about 1.5 a is still heard. Then
        // the row ends before b, which would have started it again.
        row.eventInfoList[0].eventToUse.AddListener(row.stopCheckActionEventInfoList);
        Run(1);
        Assert.Equal("ababa", string.Concat(told));
        Assert.False(row.eventInProcess);
    }

    [Fact]
    public void Lots_fall_on_every_event_and_some_only_once()
    {
        randomEventSystem lots = new()
        {
            randomEventInfoList =
            [
                new() { Name = "One", eventToActive = Telling("one"), disableEventAfterActivation = true },
                new() { Name = "Two", eventToActive = Telling("two") },
                new() { Name = "Never", eventToActive = Telling("never"), useProbabilityToActivateEvent = true, probabilityToActivateEvent = -1 },
            ],
        };
        Add(new("Lots") { lots });
        // Enough draws that One surely comes up and Two comes often; One must then be out of the
        // game after its first time.
        for (int i = 0; i < 60; i++) lots.callRandomEvent();
        // A name that no event has must pass without an exception.
        lots.callRandomEventByName("Nobody");
        Assert.Single(told, "one");
        Assert.True(told.Count(what => what == "two") > 5);
        Assert.DoesNotContain("never", told);
    }

    [Fact]
    public void Who_stands_still_fidgets_in_turn_until_he_moves()
    {
        var tree = Add(KitCharacter.Make(others: [new Body { UseGravity = false }, new CapsuleCollider()]));
        var who = tree.GetBelow<playerController>();
        playerIdleSystem idle = new()
        {
            mainPlayerController = who,
            idleInfoList = [new() { duration = .5f, eventToSetIdle = Telling("yawn") }, new() { duration = .5f, eventToSetIdle = Telling("stretch") }]
        };
        who.SceneObject.Add(idle);
        // The first idle comes almost at once and the others .5 apart, at about 0, .5 and 1, so
        // the third begins the list again.
        Run(1.2f);
        Assert.Equal(["yawn", "stretch", "yawn"], told);

        // A forward input of 1 makes him walk, and no idle may come in all that time.
        who.playerInput.overrideInputValues(0, 1, true);
        Run(1.2f);
        Assert.Equal(3, told.Count);
        who.playerInput.overrideInputValues(0, 0, true);
        // After the walk the list starts from the top: yawn, though stretch would have been next.
        Run(.3f);
        Assert.Equal("yawn", told[3]);
        idle.playRandomIdle = true;
        // With one entry left, a random choice can only repeat it. It must go on doing so: four
        // told so far, six after 1.2 seconds.
        idle.idleInfoList.RemoveAt(1);
        Run(1.2f);
        Assert.Equal(6, told.Count);
    }

    [Fact]
    public void A_place_changes_the_character_as_it_was_told_and_then_rests()
    {
        var tree = Add(KitCharacter.Make(others: [new Body { UseGravity = false }, new CapsuleCollider()]));
        var who = tree.GetBelow<playerController>();
        // Switched on first, so that the change to false can be seen.
        who.sprintEnabled = true;
        // Jump and sprint are to be set but get no value here, so they become false; only the
        // double jump is given true.
        changePlayerStateOnTriggerSystem place = new()
        {
            setPlayerManually = true, playerToConfigure = who.SceneObject, setJumpEnabledState = true, setDoubleJumpState = true, doubleJumpState = true,
            setSprintEnabledState = true, setCameraViewState = true, disableTriggerAfterEnter = true, sendPlayerOnEvent = true,
        };
        place.playerSendEvent.AddListener(player => told.Add(player.Name));
        Add(new("Place") { place });
        RunFrame();
        place.changePlayerState();
        // The last value is the place's own object, which switches itself off after use.
        Assert.Equal((false, true, false, false), (who.enabledRegularJump, who.enabledDoubleJump, who.sprintEnabled, place.SceneObject.Active));
        Assert.Equal(["Character"], told);
    }
}
