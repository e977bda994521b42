/*
 * Fills the village with its errands and with the people, lamps, stall and windows that belong to
 * them. Build makes the errands first and passes them on, because marks, talks and behaviours all
 * hold on to the same errand objects. Talks begin errands and hand out gifts when a line closes,
 * while small behaviours look at the game from time to time and report steps as done. Errand,
 * step, thing and window are matched by name, so a string changed in one place has to change
 * wherever it is used. Finished errands hang stars in windows, and those in turn light the top of
 * the tree.
 */
using static HollowHunt.Person;

namespace HollowHunt;

/// <summary>The errands of village and mill, numbered as saved games know them: a new one comes last.</summary>
enum LifeErrand { Newcomer, Lamps, Pain, Night, Missing, Hoist, Street, Ice }

/// <summary>Mara, Anton and Irma, and what they want: lamps that burn, something for the pain, and somebody who stays out.</summary>
static class Neighbours
{
    /// <summary>
    /// These are keys as much as words to read: Lamplighter and Healer are also names of steps,
    /// Spirit and Bandage name both a step and a thing in the bag. Changing one changes what is
    /// looked up, not just what is shown.
    /// </summary>
    const string Gatekeeper = "Mara", Lamplighter = "Anton", Healer = "Irma", Seller = "Tilda", Rag = "Rag", Spirit = "Spirit", Bandage = "Bandage";

    /// <summary>By which saved games tell their errands and talks from those of the Yard.</summary>
    internal const int Own = 1;

    /// <summary>Dollars for which the stall sells a rag and spirit.</summary>
    const int Dear = 11;

    /// <summary>Metres up to the boards, and from one end of them to the other.</summary>
    const float High = 3, Wide = 2.4f, Gap = 6;

    static readonly Material boards = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .3f, .2f), Wear = .6f };

    /// <summary>
    /// The order matters in places: errands come before whatever refers to them, the window counter
    /// before the stars that register with it, and the lamps before the Prowler, which needs the
    /// checkpoint system they return.
    /// </summary>
    public static void Build(Site site)
    {
        var newcomer = Errand(site, LifeErrand.Newcomer, "Over the bridge", "Go and see Anton", "He sits by the fire in the square, behind the bridge.", 20);
        var lamps = Errand(site, LifeErrand.Lamps, "Three lamps", "Light the three lamps",
            "One in the street, two high up. Whoever lights a lamp finds his way back to it.", 45);
        var pain = Errand(site, LifeErrand.Pain, "Something for the pain", "Make a bandage", "Irma has rags and a bench, the stall has spirit.", 40);
        var night = Errand(site, LifeErrand.Night, "One night", "Ring the bell by the tree",
            "Somebody has to be out there, so that they don't come to the doors.", 30);
        var missing = Errand(site, LifeErrand.Missing, "Somebody is missing", "Bring Milo home",
            "He went to the mill for wool. The way there is through the eastern gate.", 50);
        var street = Errand(site, LifeErrand.Street, "One in the street", "Hide until it has gone",
            "When the church bell rings, one of them has come before it is night.", 30);
        var ice = Errand(site, LifeErrand.Ice, "A lamp for the ice", "Light the lamp over the frozen stream",
            "A rope leads up to it, and nothing that one could call a way leads down.", 40);
        // The order here is not that of LifeErrand. The number of an errand is set where it is
        // made, from the enum, so this list can be rearranged without renumbering anything.
        site.Put(new("Errands") { HollowHunt.Errands.Station(newcomer, lamps, pain, missing, night, street, ice) });
        // Errand has just switched this off for all of them. The lamps have three steps of the
        // same kind, so here the count is switched on again, and that has to come after the errand
        // is made.
        lamps.showAmountOfSubObjectivesComplete = true;
        foreach (string first in (string[])[Newcomer.Errands, Newcomer.Map]) Teach(site, newcomer, first);
        Teach(site, lamps, "Ladders");
        Teach(site, ice, "Ropes");
        Teach(site, pain, Newcomer.Bag);
        Teach(site, missing, "Close combat");
        // Either of these two may be the first to begin, so both teach it, each through a Teacher
        // of its own.
        foreach (var errand in (objectiveEventSystem[])[street, night]) Teach(site, errand, "Bottles");

        // once all of them hang, one shines from the top of the tree
        SceneObject top = new("Top of the tree")
        {
            Position = new(-4, 11.2f, -2), Active = false, Parts = [new Light { Color = HollowHunt.Lamps.Flame, Intensity = 30, Range = 24 }]
        };
        // Shine draws into a Site, not into an object. So the star gets a Site of its own, and
        // what that yields is hung into top, to be switched together with the light.
        Site star = new();
        Shine(star, 2);
        top.Add(star.Finish());
        site.Put(top);
        // Shared by three parties: Star registers a task for each window, HangsFor marks it as
        // complete, and TopOfTree reads whether all are. The loop below makes six of them; the
        // errand in the street has no window. TopOfTree sits on another object than the one it
        // switches, so it doesn't switch itself off.
        taskCounterSystem windows = new();
        site.Put(new("Windows") { windows, new TopOfTree { windows = windows, star = top } });
        // along the stream, where one sees them from the bridge
        foreach (var (x, errand) in ((float, objectiveEventSystem)[])[(-16, newcomer), (16, lamps), (24, pain), (-28, missing), (-36, night), (8, ice)])
            Star(site.At(x, 2.3f, -12.4f), errand, windows);
        var places = Lamps(site, lamps, ice);
        Stall(site.Of("Stall"));
        Finds.InVillage(site);
        WoodEyes.Put(site, (-45, -30, 90), (45, 8, 270), (20, 39, 180), (-47, 14, 90));
        Workplace(site.Of("Irma"), pain);
        NightBell.Put(site.Of("Bell"), night.missionID);
        Step(night, "Bell", site.Of("Bell"), 3);
        var gate = site.Of("Eastern gate").Turned(90);
        ByDay.Gate(gate, MillByDay.Name, WeavingMill.Map);
        // "Home" is the key that Awaited reports below, and "Gone" the one that the Prowler is
        // given. Each has to be spelled the same in both places.
        Step(missing, "Home", gate, 3.4f);
        Step(street, "Gone", site.At(16, 0, -10), 2.3f);
        Prowler.Put(gate.At(0, 0, -1.6f).Turned(180), street, "Gone", places, site.At(16.6f, 0, -1.6f).Turned(90));
        // Compares this name with that of the Companion who comes along. The same object goes to
        // Irma further down, who asks it whether Milo is here already.
        Awaited milo = new() { errand = missing, step = "Home", name = "Milo" };
        site.Put(new("Waits for Milo") { milo });

        // where she is seen from the gate
        var gatekeeper = Mara(site.Of("Mara").At(-2.9f, 0, .8f).Turned(190), newcomer, lamps, night);
        SpeaksFirst.Put(site.At(0, 0, -19.2f), gatekeeper, 3);
        Spyglass.Put(site, Village.Lookout, Village.Sleepless(site));
        ShutWindow.Put(site.At(30, 0, -6).Turned(90), Chain.old, "Not after dark!");
        ShutWindow.Put(site.At(32, 0, 0), Chain.bright, "Milo? Is that you?", missing, "Not after dark!");
        ShutWindow.Put(site.At(-36, 0, 0), Chain.dark, "The one who knocked last night knocked just like that.");
        ShutWindow.Put(site.At(-20, 0, 32).Turned(180), Chain.old, "We are out.");
        Penny.Scatter(site, (-26, 0, -3), (-38.6f, 0, -9), (-30, 0, 3), (-38, 0, 22), (-14.5f, 0, 20), (-24, 0, 33.5f), (6, 1.6f, 33), (14.5f, 1.6f, 14),
            (25.5f, 0, 29), (38, 0, 10), (37.5f, 0, -13), (-28, -2.3f, -17), (22, -2.3f, -21), (-12, 0, -33));
        Warmth.Put(site.Of("Anton").At(-1.7f, 0, .2f));
        Anton(site.Of("Anton").Turned(150), newcomer, lamps, pain, night, ice);
        Irma(site.Of("Irma").At(2.3f, 0, -.6f).Turned(-20), pain, street, missing, night, milo);
        // Meet, inside Anton, reports this step by the same name. It may be added after Anton is
        // built, because Meet doesn't run before somebody talks to him.
        Step(newcomer, Lamplighter, site.Of("Anton"), 2.2f);
    }

    /// <summary>
    /// Sets what the errands of this class have in common on top of what HollowHunt.Errands makes.
    /// Callers may change it afterwards, as Build does with the count of the lamps and Meet with
    /// the panel.
    /// </summary>
    internal static objectiveEventSystem Errand(Site at, LifeErrand id, string name, string what, string why, int worth)
    {
        var errand = HollowHunt.Errands.Errand(at, (int)id, name, what, why, worth);
        (errand.missionScene, errand.objectiveLocaltion) = (Own, "Candle Night");
        (errand.showMissionAcceptedPanel, errand.showAmountOfSubObjectivesComplete) = (true, false);
        // Teach adds its teachers to the start event and relies on this switch being set here; it
        // doesn't set it itself.
        errand.useEventOnObjectiveStart = true;
        // Gains is called at both ends of an errand, when it starts and when it is complete.
        foreach (var happens in (EventList[])[errand.eventOnObjectiveStart, errand.eventWhenObjectiveComplete]) happens.Add(KeptByDay.Gains);
        return errand;
    }

    /// <returns>Its mark.</returns>
    internal static SceneObject Step(objectiveEventSystem errand, string name, Site at, float high, string what = "")
    {
        // The step is known by its name alone: Owns, Awaited and Meet pass the same string to
        // addSubObjectiveComplete. Two steps of one errand therefore need different names.
        var mark = HollowHunt.Errands.Marked(at, high);
        HollowHunt.Errands.Step(errand, name, what, mark);
        return mark.SceneObject;
    }

    /// <summary>Whoever begins the errand can do this from then on.</summary>
    internal static void Teach(Site at, objectiveEventSystem errand, string what)
    {
        // A Teacher looks for the player when it is called, not when it is built, so the village
        // can be put together before there is one.
        Teacher teacher = new() { what = what };
        at.Put(new("Teaches " + what) { teacher });
        errand.eventOnObjectiveStart.Add(teacher.Teach);
    }

    /// <summary>Hangs in a window as soon as the errand is done.</summary>
    static void Star(Site at, objectiveEventSystem errand, taskCounterSystem windows)
    {
        // HollowHunt.Lamps has to be written out, since Lamps alone means the method of this
        // class.
        Light lamp = new() { Kind = LightKind.Spot, Angle = 170, InnerAngle = 120, Color = HollowHunt.Lamps.Flame, Intensity = 5, Range = 7 };
        Qorvel.Timer breath = new() { timerMin = 4, timerMax = 7, randomStart = true };
        // Swings by 1 around 5, once for each whole phase: 6 at a phase of .25, 4 at .75. Every
        // star has its own timer with a random start, so the windows don't breathe in step.
        breath.timerEvent.AddListener(phase => lamp.Intensity = 5 + MathF.Sin(phase * MathF.Tau));
        var star = at.Moving("Star", own =>
            {
                own.Rod(Stuffs.Dark, default, new(0, .6f, 0), .015f);
                Shine(own, 1);
            }, breath);
        // away from the house: nobody in there is lit through the wall
        star.Add(new SceneObject("Light") { Angles = new(0, 180, 0), Parts = [lamp] });
        star.Active = false;
        // The name of the errand serves as the name of the task, and HangsFor reports it in the
        // same way. Errands with a window therefore need names that differ.
        windows.taskInfoList.Add(new() { taskName = errand.generalObjectiveName });
        at.Put(new("Hangs there") { new HangsFor { errand = errand, star = star, windows = windows } });
    }

    /// <summary>
    /// Five rays, 72 degrees apart, make the full turn of 360. Each reaches half of size from the
    /// middle, so a star of size 1 has rays of .5, and the one on the tree, with 2, rays of 1.
    /// </summary>
    static void Shine(Site at, float size)
    {
        var glow = Stuffs.Glow(new Color(1, .5f, .16f) * 5);
        for (int i = 0; i < 5; i++) at.Turned(roll: i * 72).Tube(glow, default, new(0, .5f * size, 0), .16f * size, .005f, 5);
    }

    /// <returns>Where one comes to.</returns>
    static checkpointSystem Lamps(Site site, objectiveEventSystem errand, objectiveEventSystem ice)
    {
        // One checkpoint system for all the lamps, the one over the ice included. The lamps are
        // handed to it one by one below, and Build passes it on to the Prowler.
        var all = StreetLamp.All(site);
        // as long as no lamp burns he comes in through the gate again
        checkpointElement gate = new() { checkpointManager = all };
        site.At(0, 0, -28).Put(new("Comes in") { gate });
        // Relies on StreetLamp.All having put a ComesBack next to the system; there is no check
        // for a missing one.
        all.Get<ComesBack>().first = gate;
        StreetLamp.Put(site.Of("Lamp").At(1.3f, 0, 0), errand, all, "Lamp in the street", Newcomer.Lamps);

        var first = site.Of("Scaffold").At(-3, 0, 0);
        // Measured from middle to middle: 2.4 + 6 = 8.4. With half a platform taken off at either
        // side, exactly Gap is left open between the edges, from 1.2 to 7.2, and that is the
        // length of the beam.
        var second = first.At(Wide + Gap, 0, 0);
        foreach (var stage in (Site[])[first, second])
        {
            // The middle of the boards lies at 2.92 and they are .16 thick, so their upper side is
            // at 3, which is High. Ladder, railings, beam and lamps all count on that height.
            stage.Block(boards, new(0, High - .08f, 0), new(Wide, .16f, Wide), Ground.Wood);
            foreach (int x in (int[])[-1, 1])
                foreach (int z in (int[])[-1, 1])
                    stage.Block(Stuffs.Oak, new(x * (Wide / 2 - .1f), High / 2, z * (Wide / 2 - .1f)), new(.16f, High, .16f), Ground.Wood);
            // Rails run along the two long sides only. The ends stay open for ladder and beam; the
            // one end of the first platform that has neither is closed further down.
            foreach (int z in (int[])[-1, 1]) stage.At(0, High, z * (Wide / 2 - .05f)).Railing(Stuffs.Oak, Wide, .95f);
        }
        // a ladder wants a wall to lean on; whoever comes out of the lane sees the first one, beside the beam
        foreach (var (stage, z) in (ReadOnlySpan<(Site, float)>)[(first, -.7f), (second, 0)])
        {
            // The board behind the ladder is .9 wide. On the first platform it covers -1.15 to
            // -.25, which leaves room for the beam at .35 on the same edge. The second has its
            // beam at the opposite edge, so there the ladder can stand in the middle.
            stage.Block(boards, new(Wide / 2 - .04f, High / 2 - .1f, z), new(.08f, High - .2f, .9f), Ground.Wood);
            Ladders.Ladder(stage.At(Wide / 2, 0, z).Turned(-90), High);
        }
        first.At(.05f - Wide / 2, High, 0).Turned(90).Railing(Stuffs.Oak, Wide, .95f);
        Balancing.Beam(first.At(Wide / 2, High, .35f).Turned(90), Gap);
        StreetLamp.Put(first.At(-.4f, High, .9f), errand, all, "Lamp over the stream", "Balancing");
        StreetLamp.Put(second.At(0, High, .95f), errand, all, "Lamp behind the beam", null);
        // Counts for the errand of the ice and not for the three lamps, but shares their
        // checkpoint system.
        IceLamp.Put(site.At(6, -2.3f, -18).Turned(90), ice, all);
        return all;
    }

    /// <summary>
    /// The counter and Supplies get the same list, so goods and amounts are changed in one place.
    /// Spirit and Rag have to stay on it: the bandage needs both, and Irma's idea of who is poor
    /// reckons with buying them.
    /// </summary>
    static void Stall(Site at)
    {
        at.Stall(hides: false);
        (string, int)[] goods = [(Spirit, 10), (Rag, 10), ("Medkit", 1), ("Apple", 10), ("Beans", 5), ("Soup", 5)];
        WorkshopCorner.Stall(at.At(0, 0, 1.7f).Turned(180), goods);
        at.Put(new("Supplies") { new Supplies { all = goods } });
        var seller = StandIn.MakeFriend(Survivor.Creature, default);
        (seller.Name, seller.Get<health>().settings.enemyName) = (Seller, Seller);
        Likeness.Tilda.Dress(seller);
        LongSuffering.Give(at, seller, Chain.bright);
        at.At(.7f, 0, .1f).Put(seller);
        Chain.Hails(at.At(0, 0, 5), seller, Seller, Chain.bright, null, "Spirit, rags, hot soup! Nobody buys, everybody freezes.", 12);
    }

    /// <summary>
    /// Adds the three steps of the bandage and the watchers for two of them. The watcher for the
    /// step named after Irma is put up in her own method, because it needs the gift that is made
    /// there.
    /// </summary>
    static void Workplace(Site at, objectiveEventSystem errand)
    {
        WorkshopCorner.Bench(at.At(0, 0, -1.4f).Turned(180));
        at.At(-2.4f, 0, -1.5f).Turned(180).Chest();
        // whoever looks into it is looked at from some metres before it: only along the street no house is in the way
        at.At(7.2f, 0, -1).Turned(-110).Mirror();
        Step(errand, Spirit, at.Of("Stall"), 2.8f, "Buy spirit at the stall (Medicine)");
        Step(errand, Healer, at.At(2.3f, 0, -.6f), 2.2f, "Ask Irma for a rag");
        Step(errand, Bandage, at.At(0, 0, -1.4f), 2, "Make a bandage at her bench");
        // Without an "after" this step waits for no other: spirit bought before anyone asked for
        // it counts as soon as the errand is in process. The bandage below has to wait until
        // Irma's step is done.
        at.Put(new("Wants " + Spirit) { new Owns { errand = errand, what = Spirit } });
        at.Put(new("Wants " + Bandage) { new Owns { errand = errand, what = Bandage, after = Healer } });
    }

    /// <summary>
    /// Gives back her mind, because Build needs it for SpeaksFirst.
    /// </summary>
    static PersonsMind Mara(Site at, objectiveEventSystem newcomer, objectiveEventSystem lamps, objectiveEventSystem night)
    {
        var mind = Make(at, 1, Gatekeeper, Chain.bright, Likeness.Mara,
        [
            Lesson(at, night, "Rolling off", "You were out there, and you came back. Let me show you how one falls without breaking anything."),
            new(() => night.objectiveComplete, Of(Says("I count the windows every evening. Yours is one of them now.", Clips.Nod))),
            new(() => lamps.objectiveComplete, Of(Says("I can see them burn from here. It's the first time this winter.", Clips.Nod))),
            new(() => newcomer.missionAccepted, Of(Says("Over the bridge and to the fire. You can't miss him, he never moves.", Clips.Point))),
            new(() => true, Of(
                Says("There you are. I'm Mara, and this is my gate. It gets dark early here.", Clips.Welcome),
                Asks("Anton has three lamps that are out, and nobody who climbs for him. Would you go and see him?", Clips.Point,
                    ("I'll go", 3), ("Why does it matter?", 2), ("Not now", 4)),
                Leads(Says("Because they count us by our lights. Where one is missing, they come and look.", Clips.Explain), 1),
                Says("Over the bridge, to the fire: follow the mark. And leave the bell by the tree alone, unless you want to stay out tonight.", Clips.Point)
                    .Begins(newcomer),
                Says("The gate stays open. For now.", Clips.Shrug)), Calls: true),
        ]);
        mind.talk.dialogContentScene = Own;
        LongSuffering.Give(at, mind.talk.dialogOwner, Chain.bright);
        Chain.Hails(at, mind.talk.dialogOwner, Gatekeeper, Chain.bright, newcomer);
        return mind;
    }

    static void Anton(Site at, objectiveEventSystem newcomer, objectiveEventSystem lamps, objectiveEventSystem pain, objectiveEventSystem night,
        objectiveEventSystem ice)
    {
        // Made ahead of the list, because Brings has to tie the money to this very line. Its
        // thirty has to agree with the thirty he speaks of.
        var hurts = Says("You've scraped your hands. Buy spirit at the stall and take it to Irma, she'll make something for that.", Clips.Point).Begins(pain);
        var paid = Brings(at, hurts, null, 30);
        // If the money was given but pain has not been accepted, he says the same words in a fresh
        // line that carries no gift. So the errand can still begin, and the thirty are not paid
        // twice. That case must stand before the one that pays.
        var mind = Make(at, 2, Lamplighter, Chain.dark, Likeness.Anton,
        [
            Lesson(at, night, "Ledges", "A whole night! Then you're ready for walls. Look: hands first, and never look down."),
            new(() => ice.objectiveComplete, Of(Says("Four lamps. My father never had more than three.", Clips.Nod))),
            new(() => ice.objectiveInProcess, Of(Says("Beside the bridge, down on the ice. Jump at the rope, then hand over hand.", Clips.Point))),
            new(() => pain.objectiveComplete, Of(
                Says("There is a fourth lamp. It hangs over the ice, and I haven't been up there for years.", Clips.Think),
                Says("A rope is all that leads there. Jump at it, then hand over hand. And sit down for the way back.", Clips.Explain).Begins(ice)),
                Calls: true),
            new(() => pain.missionAccepted, Of(Says("The stall is right behind you. Irma has her bench in the street to the east.", Clips.Point))),
            new(() => lamps.objectiveComplete && paid.isGiven, Of(Says(hurts.dialogContent, Clips.Point).Begins(pain)), Calls: true),
            new(() => lamps.objectiveComplete, Of(
                Says("All three of them! Here, that's for you. Thirty, it's all I've got.", Clips.Welcome),
                hurts), Calls: true),
            new(() => lamps.objectiveInProcess, Of(
                Says("One stands beside the bridge. The others are up on the scaffold by the stream, at the eastern end. Take the ladder.", Clips.Point))),
            new(() => !newcomer.missionAccepted, Of(
                Says("You didn't let Mara finish, did you? Nobody does. I'm Anton, and my knees are as old as these lamps.", Clips.Shrug), Out())),
            // he has given it up since
            new(() => newcomer.objectiveComplete, Of(Out()), Calls: true),
            new(() => true, Of(Says("Mara sends you? Good. I'm Anton. My knees are as old as these lamps.", Clips.Shrug), Out()), Calls: true),
        ]);
        mind.talk.dialogContentScene = Own;
        LongSuffering.Give(at, mind.talk.dialogOwner, Chain.dark);
        mind.talk.useEventsOnStartEndDialog = true;
        // first one is done, and then the next begins
        mind.talk.eventOnStartDialog.AddListener(Meet);

        // Makes a new line at each call, so the three talks that end with it don't share one
        // object.
        dialogInfo Out() =>
            Says("Three of them are out. One is here by the bridge, two are up on the scaffold. Here is how one climbs a ladder.", Clips.Explain).Begins(lamps);

        // whoever told Mara "Not now" has found him by himself
        void Meet()
        {
            // Runs at the start of each talk with Anton. An errand that was never accepted is
            // first given its player and then started, without the panel that Errand had switched
            // on. After that the step is reported in either case, since it can't be done in an
            // errand that hasn't begun.
            if (!newcomer.missionAccepted)
            {
                newcomer.setCurrentPlayer(mind.talk.currentPlayer);
                newcomer.showMissionAcceptedPanel = false;
                newcomer.startObjective();
            }
            newcomer.addSubObjectiveComplete(Lamplighter);
        }
    }

    /// <summary>
    /// Leads through four errands, one after the other: the bandage, the street, Milo, and the
    /// night. Lines that hand something over are made before the list, because Brings needs the
    /// line itself and the conditions need the Gift it returns.
    /// </summary>
    static void Irma(Site at, objectiveEventSystem pain, objectiveEventSystem street, objectiveEventSystem missing, objectiveEventSystem night,
        Awaited milo)
    {
        const string Tonight = "Somebody has to be out there at night, or they come to the doors. Will you stay out tonight?",
            AnyTime = "Nobody is ever ready. Come back when you are tired of waiting.",
            ToBell = "The bell hangs by the tree. Take the bandage along, and don't stand still.",
            Early = "Quiet. Do you hear the bell? One of them is in the street, and it isn't even dark.";
        var gives = Says("Anton's hands or yours? Take these rags. With spirit they make a bandage, my bench is free.", Clips.Explain);
        // The step named after Irma hangs on this Gift and not on the bag, so a rag from the stall
        // doesn't count as having asked her.
        var rags = Brings(at, gives, Rag, 2);
        // whoever asks her first still has to buy spirit
        at.Put(new("Wants " + Rag) { new Owns { errand = pain, what = Healer, after = Spirit, gift = rags } });
        // Poor is whoever has less than Dear and lacks spirit or rag. With 10 dollars, a spirit
        // and no rag he is; with 11, or with one of both, he isn't. If no player is found, or one
        // without bag or purse, the answer is no.
        bool IsPoor() =>
            Qorvel_Utils.findMainPlayerOnScene()?.Get<playerComponentsManager>() is { mainInventoryManager: { } bag, mainCurrencySystem: { } purse }
            && purse.currentMoneyAmount < Dear && (bag.getInventoryObjectAmountByName(Spirit) < 1 || bag.getInventoryObjectAmountByName(Rag) < 1);
        // One account for two lines: her spares while the bandage is being made, and her favour
        // after a night. Both call Pay.
        Owed owed = new();
        at.Put(new("Owed") { owed });
        // once, and then for each night that he stays out: nobody lives on selling what she has
        var spares = Says("Spent it all? Here, take mine, and this time on your hands.", Clips.Shrug).With(owed.Pay);
        // Two gifts on one line are both handed over when it closes, so it is enough to keep one
        // of them to know that the spares were given. They are offered once freely, and after that
        // only while something is owed.
        Brings(at, spares, Rag, 1);
        var spared = Brings(at, spares, Spirit, 1);
        // These bottles, and the one for the street below, go with the line that begins the
        // errand. If the bottles were given but the errand is not under way, the list has a second
        // version that begins it with a bare line, so nothing is handed out twice.
        var rings = Says("Then ring the bell by the tree. And take these two bottles: where one breaks, they go and look.", Clips.Point).Begins(night);
        var bottles = Brings(at, rings, Spirit, 2);
        var hide = Says("Into my wardrobe, round the corner, and no lamp! Take this bottle: where it breaks, they go and look.", Clips.Point)
            .Begins(street);
        var bottle = Brings(at, hide, Spirit, 1);
        var favour = Says("For somebody who stays out for us? Always.", Clips.Nod).With(owed.Pay);
        favour.isEndOfDialog = true;
        // Nobody keeps this Gift: the favour may come again, and what is owed decides about it,
        // not whether it was given before.
        Brings(at, favour, Bandage, 1);
        const string Ready = "Ring the bell whenever you feel ready. It gets easier, and they get angrier.";
        var mind = Make(at, 3, Healer, Chain.old, Likeness.Irma,
        [
            Lesson(at, night, "Dashing", "You are still breathing, so you were faster than they are. Now learn to be fast at the right moment."),
            // one for each night
            new(() => night.objectiveComplete && Owed.IsAny, Of(
                Asks(Ready, Clips.Nod, ("Have you got a bandage for me?", 1), ("I'm on my way", 2)), favour, Says("Don't stand still.", Clips.Nod))),
            new(() => night.objectiveComplete, Of(Says(Ready, Clips.Nod))),
            new(() => night.objectiveInProcess, Of(Says(ToBell, Clips.Point))),
            new(() => missing.objectiveComplete && bottles.isGiven, Of(
                Asks(Tonight, Clips.Think, ("I'll stay out", 1), ("Not now", 2)), Says(ToBell, Clips.Point).Begins(night), Says(AnyTime, Clips.Shrug)),
                Calls: true),
            new(() => missing.objectiveComplete, Of(
                Says("Milo is back. You have friends here now.", Clips.Nod), Asks(Tonight, Clips.Think, ("I'll stay out", 2), ("Not now", 3)),
                rings, Says(AnyTime, Clips.Shrug)), Calls: true),
            new(() => missing.missionAccepted, Of(Says("Through the eastern gate, at the end of this street. Keep your fists up.", Clips.Point))),
            new(() => pain.objectiveComplete && !street.missionAccepted && bottle.isGiven, Of(
                Says(Early, Clips.Think), Says("Into the wardrobe!", Clips.Point).Begins(street)), Calls: true),
            new(() => pain.objectiveComplete && !street.missionAccepted, Of(
                Says("That's a proper bandage. Keep it, you will need it.", Clips.Nod), Says(Early, Clips.Think), hide), Calls: true),
            new(() => street.objectiveInProcess, Of(Says("Into the wardrobe!", Clips.Point))),
            // he has fetched him without being asked
            new(() => pain.objectiveComplete && milo.isHere, Of(Says("Milo is back. You have friends here now.", Clips.Nod).Begins(missing)), Calls: true),
            new(() => pain.objectiveComplete, Of(
                Says("It has gone. They come earlier every day.", Clips.Nod),
                Asks("Milo went to the mill for wool, and he should be back by now. Would you fetch him before it gets dark?", Clips.Think,
                    ("I'll fetch him", 2), ("Not now", 3)),
                Says("Two live there who want no visitors. Keep your fists up, like this.", Clips.Explain).Begins(missing),
                Says("He can't wait for long.", Clips.Shrug)), Calls: true),
            new(() => pain.objectiveInProcess && rags.isGiven && IsPoor() && (!spared.isGiven || Owed.IsAny), Of(spares), Calls: true),
            new(() => pain.objectiveInProcess && rags.isGiven,
                Of(Says("Rag and spirit, on the bench. The stall has spirit, if you have none yet.", Clips.Point))),
            new(() => pain.objectiveInProcess, Of(gives), Calls: true),
            new(() => true, Of(Says("Anton breaks people, I mend them. He is by the fire, and has work for you.", Clips.Point))),
        ]);
        mind.talk.dialogContentScene = Own;
        LongSuffering.Give(at, mind.talk.dialogOwner, Chain.old);
    }

    /// <summary>After his first night everybody has something to teach him.</summary>
    static Matter Lesson(Site at, objectiveEventSystem night, string what, string words)
    {
        // Offered as long as the night is done and the player doesn't know it yet. Learning
        // answers that, so nothing has to be remembered here; once he knows it, the matter drops
        // out and the others get their turn. It stands first in all three lists.
        Teacher teacher = new() { what = what };
        at.Put(new("Teaches " + what) { teacher });
        // The ability is given when the talk closes, not while the words are spoken. The event is
        // replaced by a new one, so whatever else should hang on this line has to be added
        // afterwards.
        var line = Says(words, Clips.Explain);
        (line.activateWhenDialogClosed, line.eventOnDialog) = (true, new() { teacher.Teach });
        return new(() => night.objectiveComplete && !teacher.IsDone, Of(line), Calls: true);
    }

    /// <summary>Whoever was told this has so much of it once the two have parted.</summary>
    /// <param name="thing">Money without one.</param>
    static Gift Brings(Site at, dialogInfo line, string thing, int amount)
    {
        // Pays out through an objectExperienceSystem when the line closes, and marks the Gift so
        // that conditions can ask for it later. The line gets both switches that its events need,
        // so callers don't have to set them.
        objectExperienceSystem gift = new() { sendAlwaysToMainPlayer = true, useTransformAsExpTextPosition = false };
        if (thing == null) gift.moneyAmount = amount;
        else
        {
            gift.giveInventoryObject = true;
            (gift.inventoryObjectName, gift.inventoryObjectAmount) = (thing, amount);
        }
        Gift given = new();
        at.Put(new("Gift") { gift, given });
        (line.activateWhenDialogClosed, line.useEventToSendPlayer) = (true, true);
        // Adds to the events of the line and replaces nothing. That is why Brings can be called
        // twice for one line, as it is for rag and spirit.
        line.eventToSendPlayer.Add(gift.sendExperienceToPlayer);
        line.eventOnDialog.AddListener(() => given.isGiven = true);
        line.eventOnDialog.Add(KeptByDay.Gains);
        return given;
    }

    /// <summary>
    /// Sends the talk on to another place in the same Of list, counted from 0.
    /// </summary>
    static dialogInfo Leads(dialogInfo line, int to)
    {
        (line.changeToDialogInfoID, line.dialogInfoIDToActivate) = (true, to);
        return line;
    }
}

/// <summary>Remembers that somebody has been given something.</summary>
public class Gift : Behaviour
{
    /// <summary>
    /// Goes from false to true when the line closes, and nothing here sets it back. Talks read it
    /// so as not to give twice, Owns to see a step as done.
    /// </summary>
    [Kept] public bool isGiven;
}

/// <summary>Gives the player an ability.</summary>
public class Teacher : Behaviour
{
    public string what;

    internal bool IsDone => Learning.Knows(Qorvel_Utils.findMainPlayerOnScene(), what);

    public void Teach()
    {
        // Without a player in the scene nothing happens, and nothing is made up for later.
        if (Qorvel_Utils.findMainPlayerOnScene() is { } player) Learning.Learn(player, what);
    }
}

/// <summary>Has done the step that is called like a thing as soon as he has one, or was given it, and another step is done if there is one before it.</summary>
public class Owns : Behaviour
{
    public objectiveEventSystem errand;
    /// <summary>
    /// The first is the name of the step and, where there is no gift, also that of the thing to
    /// look for in the bag. The second may be null, and then no step has to come first.
    /// </summary>
    public string what, after;
    /// <summary>The step is called like whoever gives it.</summary>
    public Gift gift;

    float next;

    protected override void OnFrame()
    {
        if (Time.Now < next || !errand.objectiveInProcess) return;

        // Looks again after .3, not in each frame, since it searches for the player and his bag.
        next = Time.Now + .3f;
        // Steps with another name than "after" pass this test, so just the one that has to come
        // first can hold it up. With a gift its flag alone decides, even while it is false; the
        // bag is asked when there is none. No player or no bag counts as having nothing.
        if (errand.objectiveInfoList.TrueForAll(step => step.Name != after || step.subObjectiveComplete)
            && (gift?.isGiven ?? Qorvel_Utils.findMainPlayerOnScene()?.Get<inventoryManager>()?.getInventoryObjectAmountByName(what) > 0))
            errand.addSubObjectiveComplete(what);
    }
}

/// <summary>Somebody is home again as soon as he comes along with the player.</summary>
public class Awaited : Behaviour
{
    public objectiveEventSystem errand;
    public string step, name;

    /// <summary>
    /// Follows Milo until the errand is complete, and can turn false again if he loses his leader.
    /// It doesn't ask whether the errand was accepted: that lets Irma notice him when he was
    /// fetched without being asked.
    /// </summary>
    [RunTime] public bool isHere;

    float next;

    protected override void OnFrame()
    {
        if (Time.Now < next || errand.objectiveComplete) return;

        next = Time.Now + .5f;
        // Being in the scene is not enough: he needs a leader, so a Milo who merely stands
        // somewhere isn't home.
        isHere = Scenes.FindAll<Companion>().Exists(one => one.Name == name && one.Leader != null);
        if (isHere) errand.addSubObjectiveComplete(step);
    }
}

/// <summary>Is there once an errand is done.</summary>
public class HangsFor : Behaviour
{
    public objectiveEventSystem errand;
    public SceneObject star;
    public taskCounterSystem windows;

    protected override void OnFrame()
    {
        // The star itself remembers whether this was done, so the window is counted once. It
        // starts out dark, and if the errand is already complete when the village is built, the
        // first frame hangs it and counts it anew.
        if (star.Active || !errand.objectiveComplete) return;

        star.Active = true;
        windows.addTaskCompleteState(errand.generalObjectiveName);
    }
}

/// <summary>Shines once a star hangs in each window.</summary>
public class TopOfTree : Behaviour
{
    public taskCounterSystem windows;
    public SceneObject star;

    /// <summary>
    /// Follows the counter in each frame, so it needs no memory of its own: the top lights up when
    /// the last of the windows has been reported.
    /// </summary>
    protected override void OnFrame() => star.Active = windows.taskComplete;
}
