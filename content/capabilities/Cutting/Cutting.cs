/*
 * Lets a character hold a blade out, turn a line and cut along it. Give puts the cutting mode, its
 * line and the slicer on the character, and Connect then ties them to the melee system. The first
 * key asks the melee system for the mode, and its start event switches on the mode and the stance.
 * A cut runs from the mode to the line, and from the line's own event to the slicer and back to
 * the melee system. Corner builds a place to try it on a victim, vases, a pane and a passer-by.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Careful cuts with an axe or a knife: time goes slowly, and the player turns a line that the blade will follow.</summary>
sealed class Cutting : Capability
{
    /// <summary>
    /// Names the state in Moves and is what HoldOut fades to, so both have to use it.
    /// </summary>
    const string Stance = "Held Out";

    /// <summary>With a rack to take a blade from.</summary>
    public static readonly SceneRecipe Recipe = new("Cutting", () => Yard.Build(new Belongings(), new Carrying(), new CloseCombat(), new Cutting(),
        new FireWeapons(), new Looks(), new MeleeWeapons(), new SlowMotion()));

    public override string Name => "Cutting";
    public override string Hint => "Take the axe from the post";

    /// <summary>
    /// The right trigger is used twice: with the bumper it turns the mode on or off, and within the
    /// mode it makes the cut.
    /// </summary>
    public override KeyAction[] Keys =>
    [
        new("Take aim for a cut", KeyCode.Semicolon, joystickButtons.RightTrigger)
        {
            OnPad = While.WithBumper,
            During = While.Blade | While.Playing | While.Cut, Pressed = c => new() { c.mainGrabbedObjectMeleeAttackSystem.inputEnableOrDisableCuttingMode }
        },
        new("Cut along the line", KeyCode.Mouse0, joystickButtons.RightTrigger)
        {
            During = While.Cut, Pressed = c => new() { c.SceneObject.Get<cuttingModeSystem>().inputActivateCut }
        },
        new("Look around meanwhile", KeyCode.Mouse1, joystickButtons.LeftTrigger)
        {
            During = While.Cut, Pressed = c => new() { c.SceneObject.Get<cuttingModeSystem>().inputToggleCameraRotation }
        },
    ];

    /// <summary>
    /// The same blend stands in two places: as the idle numbered Ready, which Connect sets, and as
    /// the stance in the layer Meanwhile, which HoldOut starts. The stance gives way to "Nothing"
    /// once "Action Active Upper Body" is off.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        // hips and feet go with the blade
        Standing = [new(Ready, Held)],
        Meanwhile = [new(Stance, Held) { Next = [new("Nothing", .2f, "!Action Active Upper Body")] }],
    };

    /// <summary>For "Idle ID".</summary>
    const int Ready = 11;

    static Blend Held => new("Horizontal Action", "Vertical Action")
    {
        { 0, 0, Clips.HeldAhead }, { 1, 0, Clips.HeldRight }, { -1, 0, Clips.HeldLeft }, { 0, 1, Clips.HeldHigh }, { 0, -1, Clips.HeldLow }
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var body = character.SceneObject;
        cuttingModeSystem mode = new()
        {
            setBulletTime = true, bulletTimeScale = .3f, delayToSetBulletTime = .12f, canToggleCameraRotation = true, cuttingPanelRotationSpeed = 2.5f,
            cuttingSpeed = 9, mainAnimator = body.Get<Animator>(),
        };
        body.Add(mode);
        player.Add(CuttingLine.Make(mode));
        // Reads the panel and direction from the mode right here, so keep it below the making of
        // the line. The box is .05 thin, to meet what lies along the line and little beside it. A
        // damage of 34 is far more than the single point of health of a vase or pane.
        body.Add(new sliceSystem
        {
            playerGameObject = body, targetToDamageLayer = Firearm.Targets, cutOverlapBoxSize = new(1.25f, .05f, 1),
            cutPositionTransform = mode.cuttingPanelTransform, cutDirectionTransform = mode.cuttingDirectionTransform, activateDamageOnSlice = true,
            damageAmountToApplyOnSlice = 34, applyForcesOnObjectsDetected = true, addForceMultiplier = 2.5f, forceMode = ForceMode.Impulse,
        });
    }

    /// <summary>
    /// Needs what Give has put on, as it looks up the mode, the slicer and the line on the
    /// character.
    /// </summary>
    public override void Connect(playerComponentsManager character)
    {
        var body = character.SceneObject;
        var (mode, blade) = (body.Get<cuttingModeSystem>(), body.Get<sliceSystem>());
        mode.timeBulletManager = body.Get<timeBullet>();
        var line = mode.cuttingPanelGameObject.Get<CuttingLine>();
        // Without a melee system nothing is tied together, and the mode has nobody to start it.
        if (character.mainGrabbedObjectMeleeAttackSystem is not { } fights) return;

        fights.mainSliceSystem = blade;
        if (fights.mainMeleeCombatThrowReturnWeaponSystem is { } throws) throws.mainSliceSystem = blade;
        // Start and end mirror each other: the mode goes on before the idle becomes Ready, and the
        // idle goes back to 0 before the mode goes off.
        fights.eventOnCuttingModeStart.Add(mode.setCuttingModeActiveState, true);
        fights.eventOnCuttingModeStart.Add(character.mainPlayerController.setCurrentIdleIDValue, Ready);
        fights.eventOnCuttingModeEnd.Add(character.mainPlayerController.setCurrentIdleIDValue, 0);
        fights.eventOnCuttingModeEnd.Add(mode.setCuttingModeActiveState, false);
        mode.eventOnCuttingModeStart.Add(HoldOut, mode.mainAnimator);
        mode.eventOnCutting.Add(line.Cut);
        // The slicer cuts first, and the melee system checks what was met afterwards.
        line.eventOnCut = new() { blade.activateCut, fights.checkObjectsDetectedOnCuttingMode };
    }

    static void HoldOut(Animator body) => body.CrossFade(Stance, .15f, body.LayerIndex("Meanwhile"));

    /// <summary>Somebody who can be cut, things that break, and somebody else whose way leads below a blade.</summary>
    public override Corner Corner => new(13, 11, at =>
    {
        var post = at.At(-2.2f, 0, 1.4f).Block(Stuffs.Oak, new(0, .75f, 0), new(.2f, 1.5f, .1f), Ground.Wood);
        post.Put(new("On the post") { Position = new(0, .95f, -.12f), Angles = new(0, 90, 0), Parts = [new HungUp { thing = Axe.Thing }] });

        var victim = StandIn.Make(MrLong.Creature, new(-4.6f, 0, 4.4f));
        victim.Transform.LocalAngles = new(0, 180, 0);
        Cuttable.Give(victim);
        at.Put(victim);

        at.Block(Stuffs.Oak, new(-1.6f, .46f, 4.6f), new(2.6f, .92f, .5f), Ground.Wood);
        // The vases stand at -2.4, -1.6 and -.8, on the top of the block at .46 + .46 = .92.
        for (int i = 0; i < 3; i++)
            at.Put(new("Place of a vase") { Position = new(-2.4f + i * .8f, .92f, 4.6f), Parts = [new Restocked { template = Brittle.Vase }] });

        // The same measures as in Brittle.MakePane; change both together, or the pane won't fill
        // its frame. It stands on the lower beam at .1 and reaches 1.7, where the upper beam
        // begins.
        const float wide = 1.1f, high = 1.6f;
        var frame = at.At(1.5f, 0, 4.6f).Turned(-14);
        foreach (int side in (int[])[-1, 1]) frame.Block(Stuffs.Oak, new(side * (wide / 2 + .05f), .9f, 0), new(.1f, 1.8f, .1f), Ground.Wood);
        foreach (float y in (float[])[.05f, high + .15f]) frame.Block(Stuffs.Oak, new(0, y, 0), new(wide, .1f, .1f), Ground.Wood);
        frame.Put(new("Place of a pane") { Position = new(0, .1f, 0), Parts = [new Restocked { template = Brittle.Pane }] });

        var gate = at.At(4, 0, 6.5f);
        foreach (int side in (int[])[-1, 1]) gate.Block(Stuffs.Oak, new(side * 1.9f, 1.8f, 0), new(.24f, 3.6f, .24f), Ground.Wood);
        gate.Block(Stuffs.Oak, new(0, 3.65f, 0), new(4.3f, .24f, .28f), Ground.Wood).Put(SwingingBlade.Make(new(0, 3.5f, 0)));
        // His way runs from z 3.2 to 9.6 at the same x as the gate, so he passes below the blade
        // at 6.5, about halfway.
        var careless = StandIn.Make(MrLong.Creature, new(4, 0, 3.2f), new(0, 0, 0), new(0, 0, 6.4f));
        Cuttable.Give(careless);
        at.Put(careless);
    });
}
