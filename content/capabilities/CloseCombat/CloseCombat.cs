/*
 * Gives a character fist fighting: keys, animation states, the components for it, and a corner to
 * practise in. Give puts the components on the body and ties their events together. Connect then
 * links them with what other capabilities may have brought, such as guns, held weapons and player
 * modes, so it needs the FightingHands from Give. Corner sets up two dummies and a ring with an
 * opponent, whom Opponent builds and BuildForThree uses for two more. Names are shared between
 * keys, states and components, and have to agree.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Hands and feet, and whatever one can strike with.</summary>
sealed class CloseCombat : Capability
{
    static readonly Clip[] answers = [Clips.Parry, Clips.EvadeBack, Clips.EvadeLeft, Clips.EvadeRight, Clips.HitHigh, Clips.HitLow,
        Clips.HitFromLeft, Clips.HitFromRight];
    static readonly Clip[] hands = [Clips.DrawWeapon, Clips.KeepWeapon, Clips.DrawFromHip, Clips.KeepAtHip];

    public static readonly SceneRecipe Recipe = new("Fists", () => Yard.Build(new CloseCombat())),
        Several = new("Three against one", BuildForThree),
        Armed = new("Blades", () => Yard.Build(new Belongings(), new Carrying(), new FireWeapons(), new Looks(), new CloseCombat(), new MeleeWeapons()));

    public override string Name => "Close combat";

    /// <summary>Whoever never has one needn't raise his fists first.</summary>
    public bool HasNoGun { get; init; }

    /// <summary>The first is told when he learns it.</summary>
    public override KeyAction[] Keys => HasNoGun ? [.. AllKeys().OrderBy(static key => key.Key != KeyCode.Mouse0)] : AllKeys();

    /// <summary>
    /// Without a gun, Keys moves Strike to the front: false sorts before true, and OrderBy leaves
    /// the others in their order. Strike then also works with free hands, while otherwise the fists
    /// must be up first.
    /// </summary>
    KeyAction[] AllKeys() =>
    [
        new("Raise or lower your fists", KeyCode.Quote, joystickButtons.B)
        {
            During = While.Hands, OnPad = While.WithBumper | While.FreeHands | While.Fists,
            Pressed = c => new() { c.SceneObject.Get<FightingHands>().RaiseOrLower }
        },
        new("Strike", KeyCode.Mouse0, joystickButtons.RightTrigger)
        {
            During = HasNoGun ? While.Fists | While.FreeHands : While.Fists, Pressed = c => new() { c.SceneObject.Get<FightingHands>().Strike }
        },
        new(Blocking, KeyCode.Mouse1, joystickButtons.LeftTrigger)
        {
            During = While.Fists,
            Pressed = c => new() { { c.mainCloseCombatSystem.inputSetBlockState, true } },
            Released = c => new() { { c.mainCloseCombatSystem.inputSetBlockState, false } },
        },
        new("Dodge", KeyCode.LeftAlt, joystickButtons.B)
        {
            During = While.Fists | While.Blade, OnPad = While.OnGround, Pressed = c => new() { c.SceneObject.Get<FightingHands>().Dodge }
        },
        // whoever has nothing to fight with looks back by it
        new("Keep your eyes on somebody", KeyCode.X, joystickButtons.RightStickClick)
        {
            During = While.OnFoot | While.Armed, Pressed = c => new() { c.SceneObject.Get<FixedEye>().Watch }
        },
    ];

    /// <summary>
    /// Names the key and is also given to the combat component as its block input in Give, so both
    /// sides have to use this constant.
    /// </summary>
    const string Blocking = "Block";

    /// <summary>
    /// Leaves a block as soon as the upper body's action is over. In the struck states it stands
    /// before the way back to the block, which opens only after .85 of the clip.
    /// </summary>
    static readonly Transition lowered = new("Nothing", .2f, "!Action Active Upper Body");

    /// <summary>
    /// Each block has a second state for being struck that falls back into the block itself, so a
    /// guard that is held survives a blow. Blows, answers and falls lie in their own layer above
    /// the arms and end at ease.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        Standing = [new(Fighting.Guard, Clips.GuardIdle)],
        Parameters = [FistsInSight.Raised],
        Holds = [new(Holding.Both, "Fists", FistsInSight.Raised, 1, Clips.FistsHeld) { Comes = .04f }],
        Meanwhile =
        [
            .. Fighting.Blocks.Select(clip => new State(clip.Name, clip) { Next = [lowered] }),
            .. Fighting.Blocks.Select(clip => new State($"{clip.Name} Struck", Clips.Struck(clip)) { Next = [lowered, new(clip.Name, .06f) { After = .85f }] }),
            .. hands.Select(clip => new State(clip.Name, clip) { Next = [new("Nothing", .2f) { After = .85f }] }),
        ],
        // over the arms that hold something: they strike with it
        Layers =
        [
            new(Fighting.Layer)
            {
                FromAny = [new(Fighting.AtEase, .1f, "Dead")],
                States =
                [
                    new(Fighting.AtEase),
                    .. Blow.All.Select(blow => blow.Clip).Concat(answers)
                        .Select(clip => new State(clip.Name, clip) { Next = [new(Fighting.AtEase, .16f) { After = .88f }] }),
                    new(Clips.KnockedBack.Name, Clips.KnockedBack) { Next = [new("Up From Back", .15f) { After = 1 }] },
                    new("Up From Back", Clips.GetUpFromBack) { Speed = 1.8f, Next = [new(Fighting.AtEase, .2f) { After = .95f }] },
                    new(Clips.KnockedRound.Name, Clips.KnockedRound) { Next = [new("Up From Belly", .15f) { After = 1 }] },
                    new("Up From Belly", Clips.GetUpFromBelly) { Speed = 1.75f, Next = [new(Fighting.AtEase, .2f) { After = .95f }] },
                ],
            },
            ArmedThrow.Layer,
        ],
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        // The parts below go on the character's body and not on the player object, which is passed
        // on to FixedEye alone.
        var body = character.SceneObject;
        var combat = Fighting.Give(body);
        (combat.mainMeleeCombatAxesInputName, combat.mainMeleeCombatBlockInputName) = (Name, Blocking);
        // a crate breaks under fists as well
        combat.layerMaskToDamage = Firearm.Targets;
        // Called once the mask for what can be hurt has been set, so the mask has to stay above
        // it.
        combat.udpateHitCombatInfo();
        Fighting.Leap(combat);
        Fighting.TakeTurns(body);
        // Each way of dodging is entered as an action that lasts .88 of its length, the same share
        // after which the answer states go back to being at ease.
        foreach (var way in FightingHands.Ways) Actions.Add(body, way.Name, way.Length * .88f);
        FightingEye.Give(body);
        FixedEye.Give(character, player);
        perfectDodgeSystem dodge = new() { slowDownSpeedDurationOnCharacters = 1.6f, slowDownSpeedOnCharacters = .25f, useCoolDown = true, coolDownAmount = 3 };
        body.Add(dodge);
        body.Add(new FistsInSight());
        // Takes the combat component and the dodge made above, so both have to exist by now. With
        // sinks it is also told whether this character goes without a gun.
        FightingHands fighter = new() { combat = combat, perfect = dodge, sinks = HasNoGun };
        body.Add(fighter);
        FirstLesson lesson = new();
        body.Add(lesson);
        // Needs an Answer on the body already, because it is looked up here and not added. The
        // first lesson then comes when he has been struck.
        body.Get<Answer>().eventOnStruck.Add(lesson.Teach);
        combat.useEventOnFBAViewChange = true;
        combat.eventOnDisableFBA.Add(fighter.KeepGuard);

        var view = character.mainPlayerCamera;
        view.useEventOnFBAViewChange = true;
        // Both changes of view, into the full body and out of it, lead to the same check, so the
        // combat component looks anew at which one holds.
        foreach (var change in (EventList[])[view.eventOnEnableFBA, view.eventOnDisableFBA]) change.Add(combat.checkIfFullBodyAwarenessActive);
    }

    public override void Connect(playerComponentsManager character)
    {
        // Without a gun's TriggerFinger nothing is tied here. With one, having no gun to fire
        // raises the bare fists instead.
        character.SceneObject.Get<TriggerFinger>()?.eventOnNoGun.Add(character.SceneObject.Get<FightingHands>().RaiseBareFists);
        // Held weapons are optional. What they lack is filled in from the fists, and a sound
        // source or a list of surfaces that is already there is kept.
        if (character.mainGrabbedObjectMeleeAttackSystem is { } armed)
        {
            armed.useMatchTargetSystemOnAttack = true;
            if (armed.mainAudioSource == null) armed.mainAudioSource = character.mainCloseCombatSystem.mainAudioSource;
            if (armed.surfaceInfoOnMeleeAttackList.Count == 0) armed.surfaceInfoOnMeleeAttackList = ArmedBlows.Heard();
            Show(armed.surfaceInfoOnMeleeAttackList);
        }
        Show(character.mainCloseCombatSystem.surfaceInfoOnMeleeAttackList);
        // The rest only enters the fists as a player mode, so a character without a states
        // manager, such as one who isn't played, is done here.
        if (character.mainPlayerStatesManager is not { } states) return;

        var combat = character.mainCloseCombatSystem;
        // whoever has nothing else to fight with begins with his hands down, too
        if (states.playersMode.Count == 0) states.playersMode.Add(MeleeWeapons.HandsFree(character.mainPlayerWeaponsManager));
        // Added after the mode with free hands, which is put in first only if the list is still
        // empty. Choosing this mode switches the combat component on, and leaving it switches it
        // off.
        states.playersMode.Add(new()
        {
            nameMode = Name, activatePlayerModeEvent = new() { { combat.setCurrentPlayerMode, true } },
            deactivatePlayerModeEvent = new() { { combat.setCurrentPlayerMode, false } }
        });
    }

    /// <summary>Bodies bleed by themselves.</summary>
    static void Show(List<grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack> surfaces)
    {
        // Changes the entries in place. A surface whose name is no Stuffing keeps its settings,
        // and so does Flesh; the others get the particles of their stuff.
        foreach (var surface in surfaces)
            if (Enum.TryParse(surface.surfaceName, out Stuffing stuff) && stuff != Stuffing.Flesh)
                (surface.useParticlesOnSurface, surface.particlesOnSurface) = (true, ImpactSurfaces.ParticlesOf(stuff));
    }

    /// <summary>Two dummies that say what has hit them, and somebody who strikes back as long as one stands in his ring.</summary>
    public override Corner Corner => new(15, 13, at =>
    {
        // Each pair is the place along x and the height of one dummy, both 5 metres in.
        foreach (var (x, height) in new[] { (-5.2f, 1.7f), (-3.2f, 1.45f) }) at.Put(Dummy.Make(new(x, 0, 5), height));

        const float half = 3.6f;
        var ring = at.At(3, 0, 6.2f);
        ring.Block(mat, new(0, .03f, 0), new(half * 2, .06f, half * 2), Ground.Wood);
        for (int i = 0; i < 4; i++)
        {
            // Each quarter turn sets one corner post and the ropes of one side. The third, turned
            // by 180, gets its post but no ropes, and there one walks in.
            var side = ring.Turned(i * 90);
            side.Tube(Stuffs.Oak, new(half, 0, half), new(half, 1.35f, half), .07f, sides: 8);
            side.Solid(new(half, .7f, half), new(.16f, 1.4f, .16f), Ground.Wood);
            // open towards the avenue
            if (i != 2) foreach (float y in (float[])[.55f, .9f, 1.25f]) side.Rod(Stuffs.Paper, new(-half, y, half), new(half, y, half), .018f);
        }

        // Stands 1.4 behind the middle of the ring on top of the mat, which is .06 thick, and
        // faces the open side. His reach is 3.6 + .3 = 3.9, slightly more than half the ring.
        at.Put(Opponent(new(3, .06f, 7.6f), 180, half + .3f));
    });

    /// <summary>
    /// Makes a fighter led by the computer, MrLong if nobody else is named. The place and heading
    /// go to the character inside, while the object returned is the one to put into the scene.
    /// Reach and aside are handed on to RingFighter.
    /// </summary>
    internal static SceneObject Opponent(Vector3 place, float heading, float reach, float aside = 0, Creature who = null, Skill skill = null)
    {
        who ??= MrLong.Creature;
        var (opponent, character) = AiTemplate.Make(who);
        LifeBar.Show(character, who.Title);
        Yard.Revive(character);
        character.Get<Animator>().Machine = who.AllStates;
        FistMind.Give(character, skill);
        Fighting.Offer(character);
        Company.Give(character);
        Grapples.Teach(character);
        character.Add(new RingFighter { reach = reach, aside = aside });
        character.Transform.SetLocalPose(place, Quaternion.Euler(0, heading, 0));
        return opponent;
    }

    /// <summary>Two more in the ring, beside the first.</summary>
    static IEnumerable<SceneObject> BuildForThree()
    {
        CloseCombat combat = new();
        foreach (var part in Yard.Build(combat)) yield return part;
        // Places them at z = 11.9 and 15.1, and gives each the same 1.6 as aside, so that they
        // keep to different sides. The 3.9 equals the reach of the first.
        foreach (int side in (int[])[-1, 1]) yield return Opponent(new(-11.6f, .06f, 13.5f + side * 1.6f), 90, 3.9f, side * 1.6f);
    }

    static readonly Material mat = new() { Surface = SurfaceKind.Cloth, Color = new(.36f, .1f, .08f), Size = .6f, Wear = .4f };
}
