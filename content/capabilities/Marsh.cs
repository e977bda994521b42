/*
 * Builds a marsh corner of the scene and fits the character out to use it. The corner lays down
 * mud whose trigger slows whoever wades in, five lights on closed curves, a stone, a bowl and two
 * figures. The lights come before the stone, because a knock is answered by those same Wisp
 * objects. Listening runs from the stone to Whispers, through a random event and back to Whispers,
 * which shows the words to the listener. Give rebuilds the character's prompt so that the stone
 * can offer both ways, and the names used there must match the stone's.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Mud that holds whoever wades in, lights that fly over it, and a stone that can be knocked at or listened to.</summary>
sealed class Marsh : Capability
{
    /// <summary>
    /// These strings link things as well as label them: Knock and Listen join the keys, the prompt
    /// and the stone's interactions, and Stuck joins the mud to the walker's slowdown. Changing a
    /// literal in one place alone would break the link.
    /// </summary>
    const string Knock = "Knock", Listen = "Listen", Stuck = "Stuck in mud";

    static readonly Material
        mud = new() { Surface = SurfaceKind.Earth, Color = new(.2f, .15f, .1f), Shine = .5f, Wear = .2f },
        moss = new() { Surface = SurfaceKind.Concrete, Color = new(.36f, .42f, .3f), Size = 2, Wear = .9f };

    /// <summary>
    /// Shared, so that the sound prepared in Stone is the same one that its source plays.
    /// </summary>
    static readonly Sound hollow = Blows.Soft("hollow stone", 58, .9f);

    /// <summary>For "Idle ID".</summary>
    const int Mumbling = 3;

    public override string Name => "Marsh";

    /// <summary>
    /// Ties idle ID 3 to the talking clip. Hermit sets the same constant when it is his turn to
    /// mumble, so the two can't drift apart.
    /// </summary>
    public override Moves Moves(Creature who) => new() { Standing = [new(Mumbling, Clips.Talk)] };

    public override KeyAction[] Keys => [Way(Knock, KeyCode.M, joystickButtons.X), Way(Listen, KeyCode.P, joystickButtons.TopDPadY)];

    /// <summary>
    /// Hands its own name on as the argument of the call, so a key reaches the interaction that has
    /// exactly this name.
    /// </summary>
    static KeyAction Way(string name, KeyCode key, joystickButtons button) =>
        new(name, key, button) { During = While.SeveralWays, Pressed = c => new() { { c.mainUsingDevicesSystem.inputActivateDeviceByName, name } } };

    /// <summary>
    /// Wraps the character's existing icon button in a new parent that also holds a two-line panel,
    /// then points the device system at the parent. It needs a device system whose icon button has
    /// a parent and whose info list has at least one entry.
    /// </summary>
    public override void Give(playerComponentsManager character, SceneObject player)
    {
        // Added only where there is none, so a character that already has one keeps it.
        if (character.mainQorvelConditionSystem == null) character.Add(new QorvelConditionSystem());

        // what can be used in several ways has a prompt with a line for each
        var devices = character.mainUsingDevicesSystem;
        SceneObject one = devices.iconButton, prompt = new("Prompt") { Pane.Fill() };
        SceneObject[] lines = [Pieces.KeyHint("", Knock), Pieces.KeyHint("", Listen)];
        SceneObject several = new("Several") { Pane.At(Align.Bottom, 0, 130, 400, 100), new Column { Gap = 10 }, new FitContent(), lines };
        // The new parent must be hung in before the old button moves: the place is found through
        // the button's own parent, which changes on the next line.
        one.Transform.Parent.SceneObject.Add(prompt);
        prompt.Add(one);
        prompt.Add(several);
        // The old button is left on inside a wrapper that is off. From now on the wrapper decides
        // whether either panel can be seen.
        one.Active = true;
        prompt.Active = several.Active = false;
        devices.iconButton = prompt;
        devices.iconButtonRectTransform = prompt.Get<Pane>();
        // The first entry goes on meaning the old single-line panel, and the new one is found by
        // its name, "Several", which the stone's prompt asks for.
        devices.iconButtonInfoList[0].iconButtonPanel = one;
        devices.iconButtonInfoList.Add(new()
        {
            Name = "Several", iconButtonPanel = several, useMultipleInteractionInfo = true, extraTextStartActionKey = "", extraTextEndActionKey = "",
            keyTextList = [.. lines.Select(line => line.GetAllBelow<Label>()[0])], actionTextList = [.. lines.Select(line => line.GetAllBelow<Label>()[1])],
        });
        // Input name and interaction name are the same string here, so each way stands for itself
        // alone. The order Knock, Listen is that of the two lines above.
        devices.multipleInteractionInfoList = [.. from way in (string[])[Knock,
            Listen] select new usingDevicesSystem.multipleInteractionInfo { inputName = way, multipleInteractionNameList = [way] }];
    }

    /// <summary>
    /// Wisps are collected in an array because Stone needs them for its answer, so they have to be
    /// made first.
    /// </summary>
    public override Corner Corner => new(15, 15, at =>
    {
        Mud(at.At(-2.6f, 0, 7.5f));
        // Heights repeat after three lights and headings don't: lights 0 and 3 both fly at 1.1,
        // but are turned by 0 and 201 degrees, so their ways cross instead of coinciding.
        Wisp[] wisps = [.. Enumerable.Range(0, 5).Select(i => Flying(at.At(-2.6f, 1.1f + i % 3 * .35f, 7.5f).Turned(i * 67), i))];
        Stone(at.At(4.6f, 0, 7), wisps);
        Bowl(at.At(4.8f, 0, 3.4f));

        var walker = StandIn.Make(Survivor.Creature, new(-2.6f, 0, 2), new(0, 0, 0), new(0, 0, 11));
        // Bears the name of the state that the mud hands out. It is both added to the walker and
        // entered in his list of states, before he is put into the scene.
        characterSlowDownVelocity slow = new() { stateAffectedName = Stuck };
        walker.Add(slow);
        walker.Get<characterPropertiesSystem>().characterStateAffectedInfoList.Add(slow);
        at.Put(walker);
        at.Put(Hermit(new(5.9f, 0, 8.6f)));
    });

    /// <summary>
    /// One trigger serves two mechanisms. Whatever the Gatekeeper reports gets the timed state, and
    /// an object tagged "Player" gets changed movement on entering and its old movement back on
    /// leaving.
    /// </summary>
    static void Mud(Site at)
    {
        // Three overlapping flat balls give the patch an uneven outline. They reach beyond the
        // trigger, which is one box of 5 by 5, so the outermost mud holds nobody.
        foreach (var (x, z, width, length) in ((float, float, float, float)[])[(0, 0, 5.6f, 6), (1.6f, -1.4f, 4, 3.4f), (-1.5f, 1.6f, 4.4f, 4)])
            at.Ball(mud, new(x, 0, z), new(width, .07f, length), 28);

        setCharacterAffectedState holds = new() { characterStateAffectedName = Stuck, stateDuration = 5, stateAmount = .45f };
        // players wade for as long as they are in it
        changePlayerStateOnTriggerSystem wade = new()
        {
            searchPlayerOnSceneIfNotAssigned = false, setWalkSpeedValue = true, walkSpeedValue = .3f, setSprintEnabledState = true, setJumpEnabledState = true
        };
        // The counterpart of wade: whatever that one sets must be set back here, or a player would
        // carry it out of the mud. Speed and sprint return to their originals, while jumping is
        // plainly switched on.
        changePlayerStateOnTriggerSystem ashore = new()
        {
            searchPlayerOnSceneIfNotAssigned = false, setWalkSpeedValue = true, setOriginalWalkSpeedValue = true, setSprintEnabledState = true,
            setOriginalSprintEnabledState = true, setJumpEnabledState = true, jumpEnabledState = true,
        };
        at.Put(new("Mud")
        {
            Position = new(0, .5f, 0),
            Parts =
            [
                new BoxCollider { IsTrigger = true, Size = new(5, 1, 5) }, holds, wade, ashore,
                new Gatekeeper { eventOnEntered = { holds.checkObjectDetected } },
                new eventTriggerSystem
                {
                    triggerEventType = eventTriggerSystem.triggerType.both, useTagToTrigger = true, tagNeededToTrigger = "Player", dontUseDelay = true,
                    callFunctionEveryTimeTriggered = true, enterEventList = [Change(wade)], exitEventList = [Change(ashore)],
                },
            ],
        });

        // The player has to be handed over before the change is made, since neither component
        // looks for one by itself. Both calls receive the object that the trigger detected.
        static eventTriggerSystem.eventInfo Change(changePlayerStateOnTriggerSystem how) =>
            new() { sendObjectDetected = true, sendObjectDetectedByEvent = true, eventToSendObjectDetected = { how.setCurrentPlayer, how.changePlayerState } };
    }

    /// <summary>A light on a way of its own over the mud.</summary>
    static Wisp Flying(Site at, int number)
    {
        // With handles of about .55 a cubic curve comes close to a quarter of an ellipse; the
        // exact figure for a circle is nearer .5523.
        const float wide = 2.7f, narrow = 1.5f, bend = .55f;
        BezierSpline way = new();
        // Each quarter adds its start and two handles, and the first point closes the loop: 4 * 3
        // + 1 = 13 points. For i = 0 the handles are (1.485, .3, 1.5) and (2.7, .165, .825).
        // Opposite corners are each other's negatives, so the direction carries on smoothly from
        // one quarter to the next.
        for (int i = 0; i < 4; i++)
        {
            var (from, to) = (Corner(i), Corner(i + 1));
            way.points.AddRange([from, from + to * bend, to + from * bend]);
        }
        way.points.Add(way.points[0]);
        at.Put(new("Way") { way });
        Light lamp = new() { Color = new(.45f, 1, .6f), Range = 4.5f };
        // Spreads the lights along their ways. The numbers 0 to 4 give 0, .37, .74, 1.11 and 1.48,
        // which the remainder in OnFrame turns into 0, .37, .74, .11 and .48.
        Wisp wisp = new() { way = way, lamp = lamp, ahead = number * .37f };
        at.Put(new("Wisp") { wisp, lamp, new MeshRenderer { Mesh = spark, Material = Stuffs.Glow(new Color(.5f, 1, .65f) * 3), CastsShadows = false } });
        return wisp;

        // The remainder makes corner 4 the same as corner 0, which the last quarter needs as its
        // end.
        static Vector3 Corner(int i) => (i % 4) switch { 0 => new(0, .3f, narrow), 1 => new(wide, 0, 0), 2 => new(0, -.3f, -narrow), _ => new(-wide, 0, 0) };
    }

    /// <summary>
    /// One mesh serves the lights over the mud and the glow in the bowl.
    /// </summary>
    static readonly Mesh spark = new MeshBuilder().Ball(Vector3.Zero, new(.09f), 8).Build("Wisp");

    static void Stone(Site at, Wisp[] wisps)
    {
        at.Turned(12, 3).Block(moss, new(0, 1.05f, 0), new(.95f, 2.3f, .55f)).Box(moss, new(.1f, 2.24f, 0), new(.6f, .2f, .5f));
        // Seven stones at steps of 51 degrees cover 306, which leaves a last gap of 54, so the
        // ring looks even. Their distance alternates between 1.1 and 1.3.
        for (int i = 0; i < 7; i++) at.Turned(i * 51).Ball(moss, new(0, .05f, 1.1f + i % 2 * .2f), new(.4f, .28f, .34f), 8);

        SoundSource knock = new() { Sound = hollow, FarDistance = 30 };
        Whispers whispers = new();
        // Whispers and the random event need each other: the event calls Say, and Listen calls the
        // event. So Whispers is made first and gets its reference afterwards.
        randomEventSystem lots = new()
        {
            randomEventInfoList = [.. from words in (string[])["It is warm.", "Somebody breathes in there.",
                "Bring me an apple."] select new randomEventSystem.randomEventInfo { Name = words, eventToActive = { { whispers.Say, words } } }]
        };
        whispers.lots = lots;
        // With delays that add up, the lights flare one after another, the fifth 1.75 seconds
        // after the knock. A flare lasts 6 seconds, so by then the first is still burning.
        eventInfoSystem answer = new()
        {
            useAccumulativeDelay = true,
            eventInfoList = [.. from wisp in wisps select new eventInfoSystem.eventInfo { delayToActivate = .35f, eventToUse = { wisp.Blaze } }]
        };
        var prompt = Usable.Prompt("Stone", Knock, "");
        // Both names and "Several" must be those that Give registered with the device system, or
        // the prompt wouldn't find its two lines.
        prompt.useMultipleInteraction = true;
        prompt.multipleInteractionNameList = [Knock, Listen];
        (prompt.useCustomIconButtonInfo, prompt.customIconButtonInfoName) = (true, "Several");
        // Knocking needs nobody in particular, so its event carries no one. Listening sends the
        // character along, because the words are shown to him, and it waits .8 seconds first.
        at.Prepare(hollow).Put(new("Stone")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, Usable.High, 0),
            Parts =
            [
                new BoxCollider { IsTrigger = true, Size = new(1.7f, 1.6f, 1.5f) }, prompt, whispers, lots, answer, knock,
                new multipleInteractionSystem
                {
                    interactionInfoList =
                    [
                        new() { Name = Knock, eventOnInteraction = { knock.Play, answer.activateActionEventInfoList } },
                        new() { Name = Listen, useDelayOnInteraction = true, delayToActivateInteraction = .8f, eventToSendCharacter = { whispers.Listen } },
                    ],
                },
            ],
        });
    }

    /// <summary>Glows for whoever has brought an apple.</summary>
    static void Bowl(Site at)
    {
        // The dark disc ends .005 above the rim, so the two surfaces don't share a plane and
        // flicker. The body to bump into is a plain box apart from the tubes.
        at.Tube(moss, default, new(0, .62f, 0), .2f, .14f).Tube(moss, new(0, .62f, 0), new(0, .78f, 0), .16f, .34f, 16)
            .Tube(Stuffs.Dark, new(0, .78f, 0), new(0, .785f, 0), .28f, sides: 16).Solid(new(0, .4f, 0), new(.5f, .8f, .5f));
        var glow = at.Put(new("Glow")
        {
            Position = new(0, .84f, 0),
            Parts = [new Light { Color = new(1, .45f, .2f), Intensity = 5, Range = 6 },
                new MeshRenderer { Mesh = spark, Material = Stuffs.Glow(Lamps.Flame * 4), CastsShadows = false }]
        });
        // Stays dark until the condition in the bowl's trigger is met, and goes dark again when
        // the trigger is left.
        glow.Active = false;
        // The box reaches from the ground to a height of 2, since its centre is at 1. The mask is
        // a single bit, shifted to the place of the characters' layer.
        at.Put(new("Bowl")
        {
            Position = new(0, 1, 0),
            Parts =
            [
                new BoxCollider { IsTrigger = true, Size = new(3, 2, 3) },
                new QorvelInventoryConditionSystem
                {
                    conditionCheckEnabled = true, layermaskToCheck = 1 << GameLayers.Characters,
                    inventoryConditionInfoList = [new() { inventoryObjectName = Apple.Thing.Name, inventoryAmount = 1 }],
                    eventOnConditionComplete = { { Show, glow } }, useEventOnTriggerExit = true, eventOnTriggerExit = { { Hide, glow } },
                },
            ],
        });

        static void Show(SceneObject glow) => glow.Active = true;
        static void Hide(SceneObject glow) => glow.Active = false;
    }

    /// <summary>Stands there, talks to himself, and has a lamp at his belt.</summary>
    static SceneObject Hermit(Vector3 place)
    {
        var hermit = StandIn.Make(Survivor.Creature, place);
        hermit.Transform.LocalAngles = new(0, -130, 0);
        var (hub, legs) = (hermit.Get<playerComponentsManager>(), hermit.Get<playerController>());
        // Each pair is an idle ID and how long it lasts: 0 for 4, 1 for 5, 2 for 6, and the
        // mumbling, which is 3, for 7.
        hermit.Add(new playerIdleSystem
        {
            playRandomIdle = true,
            idleInfoList = [.. from manner in new[] { (0, 4), (1, 5), (2, 6), (Mumbling, 7) }
                select new playerIdleSystem.idleInfo { duration = manner.Item2, eventToSetIdle = { { legs.setCurrentIdleIDValue, manner.Item1 } } }],
        });

        // Built round its own origin, so that the point to which the belt holds it is where the
        // lamp hangs from.
        Site lamp = new();
        lamp.Ball(Stuffs.Glow(Lamps.Flame * 3), new(0, -.1f, 0), new(.07f, .1f, .07f), 10).Tube(Stuffs.Iron, new(0, -.17f, 0), new(0, -.15f, 0), .045f)
            .Tube(Stuffs.Iron, new(0, -.05f, 0), new(0, -.02f, 0), .045f, .015f);
        SceneObject hook = new("Lamp") { lamp.Finish(), new Light { Color = Lamps.Flame, Intensity = 2, Range = 5 } };
        hermit.Add(hook);
        var belt = hub.Add(new bodyMountPointsSystem
        {
            mainAnimator = legs.animator,
            bodyMountPointInfoList = [new()
            {
                Name = "Belt", boneToAttach = Bone.Hips,
                objectPointInfoList = [new() { objectTransform = hook.Transform, usePositionOffset = true, positionOffset = new(.2f, .02f, .06f) }]
            }],
        });
        // Called last, once the animator and the list of points are filled in and the lamp belongs
        // to the hermit.
        belt.setCharacterBodyMountPointsInfoList();
        return hermit;
    }
}

/// <summary>A light that flies round and round, and flares up when it is called.</summary>
public class Wisp : Behaviour
{
    /// <summary>Seconds.</summary>
    const float Round = 17, Flares = 6;

    public BezierSpline way;
    public Light lamp;
    /// <summary>Its share of the way at the beginning.</summary>
    public float ahead;

    /// <summary>
    /// Zero at first, which lies in the past, so a light doesn't flare before Blaze is called.
    /// </summary>
    float flaresUntil;

    protected override void OnFrame()
    {
        // The remainder keeps the share of the way between 0 and 1. With ahead = .74 and 8.5
        // seconds gone it is .5 + .74 = 1.24, so .24.
        Transform.Position = way.GetPoint((Time.Now / Round + ahead) % 1);
        // Moves a part of the remaining distance in each frame, about a fifteenth at 60 frames a
        // second, so a flare swells and dies down instead of jumping. At rest the aim sways
        // between .6 and 1.4, shifted by ahead so that the lights don't pulse together.
        lamp.Intensity = Maths.Lerp(lamp.Intensity, Time.Now < flaresUntil ? 7 : 1 + .4f * MathF.Sin(Time.Now * 3 + ahead * 9), Time.FrameTime * 4);
    }

    /// <summary>
    /// A further call starts the time anew instead of adding to it: called at 10 and at 12, it ends
    /// at 18.
    /// </summary>
    public void Blaze() => flaresUntil = Time.Now + Flares;
}

/// <summary>Tells whoever listens one thing or another.</summary>
public class Whispers : Behaviour
{
    public randomEventSystem lots;

    /// <summary>
    /// Kept between Listen and Say, because the random event passes on the words but not who asked.
    /// </summary>
    SceneObject listener;

    public void Listen(SceneObject player)
    {
        listener = player;
        lots.callRandomEvent();
    }

    /// <summary>
    /// Stays silent if nobody has listened yet or the listener has no device system.
    /// </summary>
    public void Say(string words) => listener?.Get<usingDevicesSystem>()?.checkShowObjectMessage(words, 4);
}
