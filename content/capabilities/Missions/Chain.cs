/*
 * Sets up a chain of errands told by three people along an avenue. Build makes the first and the
 * last errand, adds steps in those corners that exist, and places Mara, Anton and Irma, whose
 * lines depend on how far the errands have come. The three in between are handed in from outside.
 * Hail calls out to whoever enters its trigger, Watcher turns damage into a finished step, and
 * Lesson gives the skill point and waits until it is spent. Steps are reported by name, so names
 * must match those given to Errands.Step.
 */
using static HollowHunt.Person;

namespace HollowHunt;

/// <summary>Five errands that lead once down the avenue, over three people who know of each other, to a new level and the first skill.</summary>
sealed class Chain
{
    /// <summary>
    /// Anton's and Irma's names are also the names of the steps that talking to them completes, and
    /// "Skill" is the step that Lesson completes.
    /// </summary>
    const string Gatekeeper = "Mara", Lamplighter = "Anton", Teacher = "Irma", Learns = "Skill";

    internal static readonly Speech bright = new(205, .06f, .82f), dark = new(112, .2f, 1.04f), old = new(168, .34f, .9f);

    static readonly Material boards = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .42f, .4f), Wear = .5f },
        roof = new() { Surface = SurfaceKind.Planks, Color = new(.28f, .2f, .17f), Wear = .7f };

    /// <summary>
    /// These must be set before Build is called: Beckon copies two of them into an array, and Anton
    /// binds a method of Run while his lines are being made.
    /// </summary>
    public objectiveEventSystem Rounds, Skittles, Run;

    objectiveEventSystem visit, lesson;

    /// <summary>
    /// Can be asked only after Build, which makes the lesson. People ask it when spoken to, so it
    /// gives the state of that moment.
    /// </summary>
    bool IsOver => lesson.objectiveComplete;

    /// <summary>Once his board and his lamps stand.</summary>
    public void Build(Site avenue, float length, Site board, IReadOnlyDictionary<string, Site> corners)
    {
        var end = avenue.At(0, 0, length + 2);
        visit = Errands.Errand(avenue, YardErrand.Visit, "A long avenue", "Go and see Anton",
            "He looks after the lamps and forgets the time. Have a look round on your way.", 20);
        lesson = Errands.Errand(end, YardErrand.Lesson, "The last house", "Go and see Irma",
            "She lives where the avenue ends, and whoever gets there learns something.", 60);
        // Irma gives it before it is over, since he needs it for the last step
        lesson.giveRewardOnObjectiveComplete = false;
        // The marks don't all come on at once, since Mara promises that they lead from one place
        // to the next.
        foreach (var errand in (objectiveEventSystem[])[visit, lesson])
            (errand.enableAllMapObjectInformationAtOnce, errand.showMissionAcceptedPanel) = (false, true);

        // A corner missing from the dictionary simply adds no step, so the errand can still be
        // finished in a scene without it.
        if (corners.GetValueOrDefault("Doors and hiding") is { } house)
            Errands.Place(house.At(0, 1, 7), new(11, 2, 7), 2.4f, visit, "House", "Look into the house with the lockers");
        if (corners.GetValueOrDefault("Getting about") is { } bridge)
            Errands.Place(bridge.At(-1, 3.3f, 8.1f), new(4, 1.9f, 1.6f), .6f, visit, "Bridge", "Go up the stairs and over the bridge");
        if (corners.GetValueOrDefault("Life") is { } spring)
            Errands.Place(spring.At(2.4f, 1, 5), new(4.6f, 2, 4.6f), .8f, visit, "Spring", "Drink from the spring");
        // Here the watcher has no limit of distance, so a target counts wherever it stands in the
        // scene.
        if (corners.GetValueOrDefault("Shooting range") is { } range)
        {
            Errands.Step(lesson, "Target", "Shoot a target over", Errands.Marked(range.At(-1, 1.4f, 13), .8f));
            range.Put(new("Watches targets") { Watcher.Of<TippingTarget>(lesson, "Target") });
        }
        if (corners.GetValueOrDefault("Shoving") is { } yard)
        {
            var middle = yard.At(0, 1, 6);
            Errands.Step(lesson, "Shove", "Shove one of them over", Errands.Marked(middle, 1.4f));
            middle.Put(new("Watches people") { Watcher.Of<StandIn>(lesson, "Shove", within: 7) });
        }

        House(end.At(0, 0, 2.6f));
        Mara(avenue.At(1.9f, 0, 1.5f).Turned(205));
        Beckon(board.At(-3, 0, 3.6f));
        // Anton is built while the arguments are worked out, and his mark is handed to the step.
        // His talk names the step before it exists, which does no harm, as the name is used only
        // when a talk ends.
        Errands.Step(visit, Lamplighter, "Talk to Anton", Anton(board.At(3, 0, 3.8f).Turned(180)));
        Errands.Step(lesson, Teacher, "Talk to Irma", Irma(end.Turned(180)));
        // Comes after the talk with Irma, who gives the point that is to be spent, and has no
        // mark, since it is done in the menu and not at a place.
        Errands.Step(lesson, Learns, "Learn a skill");
    }

    /// <summary>Whoever was sent to the board finds it, until he has taken on all that is there.</summary>
    void Beckon(Site at)
    {
        objectiveEventSystem[] errands = [Rounds, Skittles];
        var mark = Errands.Marked(at, 2.6f);
        mark.mapObjectName = "Missions";
        // Beckons after the visit, while neither errand is running and at least one hasn't been
        // accepted. With Rounds finished and Skittles not yet taken it beckons; while Rounds is
        // running it doesn't; once both have been accepted it is over.
        at.Put(new("Beckons")
        {
            new Beckons
            {
                mark = mark,
                wants = () => visit.objectiveComplete && !Array.Exists(errands, one => one.objectiveInProcess)
                    && Array.Exists(errands, one => !one.missionAccepted)
            }
        });
    }

    static void House(Site at)
    {
        const float wide = 7, deep = 4.4f, high = 2.6f;
        at.Block(boards, new(0, high / 2, deep / 2), new(wide, high, deep), Ground.Wood).At(0, high, deep / 2).Gable(roof, boards, wide + .7f, deep + .8f, 2);
        at.Box(Stuffs.Oak, new(0, 1.05f, -.03f), new(1.05f, 2.1f, .08f)).Block(Stuffs.Stone, new(0, .06f, -.45f), new(1.6f, .12f, .9f));
        // Frame, lit pane and bar are set one before the other, with faces at -.05, -.065 and
        // -.085, so that none hides in the next.
        foreach (int side in (int[])[-1, 1])
            at.Box(Stuffs.Oak, new(side * 2.2f, 1.45f, -.02f), new(1.2f, 1.1f, .06f))
                .Box(Stuffs.Glow(new Color(1, .62f, .28f) * 1.3f), new(side * 2.2f, 1.45f, -.05f), new(1, .9f, .03f))
                .Box(Stuffs.Oak, new(side * 2.2f, 1.45f, -.07f), new(.05f, .9f, .03f));
        at.At(2.6f, 0, -1.6f).Lantern(Lamps.Flame, 3, 6);
    }

    void Mara(Site at)
    {
        var mind = Make(at, 1, Gatekeeper, bright, Likeness.Mara,
        [
            new(() => IsOver, Of(Says("Irma says that you've learnt something. I can see it by the way you walk.", Clips.Nod))),
            new(() => visit.objectiveComplete, Of(
                Says("So Anton is well. I thought as much. Do ask him what he needs, he never does it himself.", Clips.Shrug))),
            new(() => visit.objectiveInProcess, Of(
                Says("Anton is halfway down the avenue. Follow the mark, it leads you from one place to the next.", Clips.Point))),
            new(() => true, Of(
                Says("There you are! I'm Mara. I keep the gate, Anton keeps the lamps, and Irma keeps an eye on both of us.", Clips.Welcome),
                Asks("Anton hasn't been down here for days. Would you go and see him?", Clips.Point, ("I'll go", 3), ("Who is Irma?", 2), ("Not now", 4)),
                Leads(Says("She lives where the avenue ends, and she knows everything. You'll meet her, if Anton lets you go.", Clips.Explain), 1),
                Says("It's a long avenue. Have a look round on your way, there's no hurry.", Clips.Nod).Begins(visit),
                Says("The gate stays open. So do I.", Clips.Shrug)), Calls: true),
        ]);
        Hails(at, mind.talk.dialogOwner, Gatekeeper, bright, visit);
    }

    /// <summary>Whoever has just come is called, and can go on walking.</summary>
    /// <param name="far">Metres from which he is still heard.</param>
    /// <param name="always">Also whoever has the errand already.</param>
    internal static Hail Hails(Site at, SceneObject caller, string who, Speech voice, objectiveEventSystem errand, string words = "Hello! Over here!",
        float far = 22, bool always = false)
    {
        var line = Says(words, Clips.Welcome);
        line.dialogOwnerName = who;
        line.SpokenBy(Mouth(caller, far), voice);
        line.delayToShowNextDialogLine = 3;
        var whole = Of(line);
        // The player isn't held up by a mere call, so it must break off by itself once he is out
        // of earshot.
        whole.playDialogWithoutPausingPlayerActions = whole.stopDialogIfPlayerDistanceTooFar = true;
        whole.maxDistanceToStopDialog = far;
        dialogContentSystem call = new()
        {
            dialogContentID = 4, dialogOwner = caller, completeDialogInfoList = [whole], useAnimations = true, mainAnimator = caller.Get<Animator>(),
            mainPlayerController = caller.Get<playerController>()
        };
        Hail hail = new() { call = call, errand = errand, always = always };
        // The trigger reaches 8 metres to each side and hands the player to Hail.Call, which only
        // notes him; the call itself starts in a later OnFrame.
        at.Put(new("Hails")
        {
            call, hail, new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(16, 2, 16) },
            new electronicDevice { useOnlyForTrigger = true, sendPlayerOnTriggerEnter = true, eventToSendPlayerOnTriggerEnter = { hail.Call } }
        });
        at.Prepare(line.dialogLineSound);
        return hail;
    }

    /// <summary>
    /// Sends the talk on to the line of this number, counted from 0, instead of the one that
    /// follows. It changes the line it is given and returns it, so that it can be written inside a
    /// list.
    /// </summary>
    static dialogInfo Leads(dialogInfo line, int to)
    {
        (line.changeToDialogInfoID, line.dialogInfoIDToActivate) = (true, to);
        return line;
    }

    mapObjectInformation Anton(Site at)
    {
        bool Asked() => Rounds.objectiveComplete && Skittles.objectiveComplete;
        // Shared by two entries that differ only in their first line. That line is always number
        // 0, so the answers can point to 2 and 3 in both.
        dialogInfo[] Offer(dialogInfo before) =>
        [
            before,
            Asks("Irma asks after you. She lives at the very end of the avenue. Will you go and see her?", Clips.Point, ("I'll go", 2), ("Not now", 3)),
            Says("Give her my regards. And do what she tells you, everybody does.", Clips.Nod).Begins(lesson),
            Says("She has waited for longer.", Clips.Shrug)
        ];
        // Whether the reward was obtained is asked before whether Run is complete, because a
        // finished run stays complete. The other way round the line with the reward would come
        // again; so whoever says "Not now" is met with "Still here?" the next time.
        var mind = Make(at, 2, Lamplighter, dark, Likeness.Anton,
        [
            new(() => lesson.objectiveComplete, Of(Says("It's quiet today. Thanks to you.", Clips.Nod))),
            new(() => lesson.objectiveInProcess, Of(Says("Always straight on. You can't miss her, and she won't miss you.", Clips.Point))),
            new(() => Run.rewardsObtained, Of(Offer(Says("Still here? Good.", Clips.Nod))), Calls: true),
            new(() => Run.objectiveComplete, Of(Offer(
                Says("All three of them, and you aren't even out of breath. Thank you. I'll sleep better now.", Clips.Welcome).With(Run.giveRewardToPlayer))),
                Calls: true),
            new(() => Run.objectiveInProcess, Of(Says("Don't stand about, run! The marks show you where the lamps are.", Clips.Point))),
            new(Asked, Of(
                Says("So you've done them both. Good.", Clips.Nod),
                Asks("One thing is left. When it gets dark, somebody has to be at all three lamps within half a minute. Will you try?", Clips.Explain,
                    ("I'll try", 2), ("Not now", 3)),
                Says("Then run!", Clips.Point).Begins(Run), Says("I'm not going anywhere.", Clips.Shrug)), Calls: true),
            new(() => visit.objectiveInProcess, Of(
                Says("Mara sends you? Tell her that I'm well. It's only that the lamps keep me busy.", Clips.Shrug),
                Says("There are two errands on the board beside me. Do them both and come back.", Clips.Point))),
            new(() => visit.objectiveComplete, Of(Says("The lamps and the skittles, both of them. Then come back, I'll wait.", Clips.Point))),
            new(() => true, Of(
                Says("You are new here, aren't you? I'm Anton.", Clips.Welcome),
                Says("There are two errands on the board beside me. Do them both and come back.", Clips.Point))),
        ]);
        // The step is done at the end of a talk with him, whichever entry was spoken, so the visit
        // doesn't hang on one particular line.
        mind.talk.useEventsOnStartEndDialog = true;
        mind.talk.eventOnEndDialog.Add(visit.addSubObjectiveComplete, Lamplighter);
        // a saved game finds what stands in a station
        at.Put(new("Anton's errands") { Errands.Station(visit, Run, lesson) });
        return Errands.Marked(at.At(0, Usable.High, 0), .7f);
    }

    mapObjectInformation Irma(Site at)
    {
        // Sits on the same object as the errand and is set to one skill point, which Lesson.Begin
        // gives out.
        var gift = lesson.Get<objectExperienceSystem>();
        (gift.getSkillPoints, gift.skillPointsAmount) = (true, 1);
        Lesson learns = new() { errand = lesson, talk = Teacher, step = Learns };
        at.Put(new("Lesson") { learns });
        // Tells the two halves of the lesson apart: its step for the talk is done, but the errand
        // is still running because no skill has been chosen.
        bool Knows() => lesson.objectiveInfoList.Exists(step => step is { Name: Teacher, subObjectiveComplete: true });
        // Begin runs when the talk is closed and not while the line is spoken, so the player has
        // his hands free for the skills menu.
        var teaches = Says("Open your skills and choose what you want to be good at. One can't have everything, but one can begin.", Clips.Explain);
        (teaches.activateWhenDialogClosed, teaches.eventOnDialog) = (true, new() { learns.Begin });
        // The entry with Knows must stand before the plain one for a running lesson, which would
        // also fit and would have Irma teach a second time.
        Make(at, 3, Teacher, old, Likeness.Irma,
        [
            new(() => IsOver, Of(Says("Look at you. Come back when you have learnt more.", Clips.Nod))),
            new(() => lesson.objectiveInProcess && Knows(), Of(Says("Haven't you chosen yet? Take your time. I have plenty of it.", Clips.Think))),
            new(() => lesson.objectiveInProcess, Of(
                Says("Anton's regards? He could have come himself. Mara has told me about you already.", Clips.Shrug),
                Says("Whoever comes this far has learnt something on the way. Now you only have to decide what it was.", Clips.Think), teaches)),
            new(() => true, Of(Says("You've come early. Mara is at the gate, and Anton with his lamps. See them first, then me.", Clips.Deny))),
        ]);
        return Errands.Marked(at.At(0, Usable.High, 0), .7f);
    }
}

/// <summary>Calls whoever comes by for the first time.</summary>
public class Hail : Behaviour
{
    public dialogContentSystem call;
    /// <summary>
    /// May be empty for a mere call, but not if begins is set, since the errand is then started
    /// without a check.
    /// </summary>
    public objectiveEventSystem errand;
    /// <summary>The errand begins with it.</summary>
    public bool begins;
    /// <summary>Also for whoever has the errand already.</summary>
    public bool always;

    SceneObject comer;
    /// <summary>
    /// Set as soon as a call has been dealt with, even if nothing was said, so that OnFrame doesn't
    /// try again.
    /// </summary>
    bool called;

    /// <summary>
    /// Only notes who came and leaves the rest to OnFrame, which can wait for the right moment.
    /// </summary>
    public void Call(SceneObject player)
    {
        // The first comer stays; later ones don't replace him.
        comer ??= player;
        // whoever has given it up is asked again
        called &= !begins;
    }

    protected override void OnFrame()
    {
        // the place is still dark as he arrives, and he looks at nobody yet
        if (called || comer is null || comer.Get<playerComponentsManager>()?.mainPauseManager is { fadeScreenActive: true }) return;

        called = true;
        // And binds more tightly than or: it stops if the errand is accepted and always isn't set,
        // or if the caller is gone. Either way the errand isn't started below.
        if (errand is { missionAccepted: true } && !always || call.dialogOwner == null) return;

        // whoever comes along needn't call
        if (call.dialogOwner.Get<Companion>() is not { Leader: not null })
        {
            // The dialog must know its player before it is started; the errand below is treated in
            // the same order.
            call.setCurrentPlayer(comer);
            call.activateDialog();
        }
        // Reached even if the call was left out for a companion, so an errand that begins with it
        // starts all the same.
        if (!begins) return;

        errand.setCurrentPlayer(comer);
        errand.startObjective();
    }
}

/// <summary>Has done a step as soon as one of those that it watches is hurt, though he may rest as the scene begins.</summary>
public class Watcher : Behaviour
{
    public objectiveEventSystem errand;
    public string step;
    /// <summary>
    /// A search and not its result, because Of is called while the scene is still being built. It
    /// runs in OnStart.
    /// </summary>
    public Func<IEnumerable<Behaviour>> finds;
    public float within;

    /// <param name="within">Metres from there.</param>
    public static Watcher Of<T>(objectiveEventSystem errand, string step, float within = float.PositiveInfinity) where T : Behaviour =>
        new() { errand = errand, step = step, finds = () => Scenes.FindAll<T>(inactiveToo: true), within = within };

    /// <summary>
    /// Looks once, so whatever is added to the scene later isn't watched. Those found must have a
    /// health component; the event with the amount is switched on for them here.
    /// </summary>
    protected override void OnStart()
    {
        foreach (var life in finds().Where(one => Vector3.Distance(one.Transform.Position, Transform.Position) < within).Select(one => one.Get<health>()))
        {
            life.useEventOnDamageWithAmount = true;
            life.eventOnDamageWithAmount.Add(Feel);
        }
    }

    /// <summary>
    /// The amount doesn't matter, and each further hit reports the same step again.
    /// </summary>
    public void Feel(float damage) => errand.addSubObjectiveComplete(step);
}

/// <summary>Begins with what is needed to learn a skill, and is over with the first one.</summary>
public class Lesson : Behaviour
{
    public objectiveEventSystem errand;
    public string talk, step;

    /// <summary>
    /// Called when Irma's talk closes. The reward comes first, because the check at the end reads
    /// the points that are there after it. If they are 0, the skill step is completed here instead
    /// of by the listener from OnStart; a missing player or experience system skips this.
    /// </summary>
    public void Begin()
    {
        errand.giveRewardToPlayer();
        errand.addSubObjectiveComplete(talk);
        // he gave the errand up after that, and has begun it anew
        if (errand.currentPlayer?.Get<playerExperienceSystem>() is { totalExperiencePoints: 0 }) errand.addSubObjectiveComplete(step);
    }

    protected override void OnStart()
    {
        // Inactive trees are included, since a menu may be closed as the scene begins. Points
        // spent in one of them complete the step, not just the one that the lesson gave.
        foreach (var tree in Scenes.FindAll<playerSkillsUISystem>(inactiveToo: true))
            tree.eventOnSkillPointsUsed.AddListener(() => errand.addSubObjectiveComplete(step));
    }
}
