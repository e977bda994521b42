/*
 * Arms a sabre so that its blows can send off flying crescents, paid for with the owner's health.
 * Give readies the weapon itself, naming the edge as the place the shots leave from and the two
 * events that its extra actions call. Teach readies a character who has a camera: it builds the
 * shots, ties their price to his health and hooks HungryHand to the sabre's events. The plain cut
 * then runs from a blow's range attack to SendCut, while the swarm and the great cut run from an
 * event through Stroke, and all end in Send. The two halves meet only through the shared kind
 * numbers and event names, so these must stay the same on both sides.
 */
using static Qorvel.grabbedObjectMeleeAttackSystem;

namespace HollowHunt;

/// <summary>A blade whose cuts fly on. What they cost its owner it gives back to him out of whoever it strikes itself.</summary>
public static class FlyingCuts
{
    /// <summary>By the numbers that attacks ask for.</summary>
    internal const int Cut = 1, Swarm = 2, Great = 3;

    const string Blood = "Blood for a sabre", CallSwarm = "Swarm of cuts", CallGreat = "Great cut";

    /// <summary>The share of each wound that heals whoever gives it.</summary>
    const float GivenBack = .35f;

    static readonly Color red = new(3.2f, .35f, .3f);

    /// <summary>
    /// Each i gives another seed and pitch, so the variants differ: the band of the fifth flying
    /// cut starts 640 higher than that of the first.
    /// </summary>
    static readonly Sound
        sings = new("flying cut", 5, i => Wave.Noise(.4f, 660 + i).Band(t => 3900 + 160 * i - 4600 * t, 3).Struck(.12f)
            .With(Wave.Tone(.4f, t => 1240 + 50 * i - 700 * t).Struck(.1f), .4f).Loud(-20).Samples),
        roars = new("great cut", 3, i => Wave.Noise(.9f, 667 + i).Band(t => 1700 - 1300 * t, 1.6f).Struck(.35f)
            .With(Wave.Tone(.9f, t => 210 + 10 * i - 90 * t).Struck(.3f), .8f).Loud(-16).Samples);

    /// <summary>What the weapon can send, and where from.</summary>
    internal static void Give(SceneObject all, grabPhysicalObjectMeleeAttackSystem weapon, Transform edge)
    {
        all.Add(new meleeWeaponRangeAttacksSystem
        {
            rangeWeaponInfoList = [.. new[] { Cut, Swarm, Great }.Select(kind =>
                new meleeWeaponRangeAttacksSystem.rangeWeaponInfo { rangeWeaponID = kind, projectilePosition = [edge] })]
        });
        weapon.useExtraActions = true;
        weapon.extraActionMeleeWeaponInfoList =
        [
            new() { Name = CallSwarm, remoteEventToActivateAction = CallSwarm }, new() { Name = CallGreat, remoteEventToActivateAction = CallGreat }
        ];
    }

    /// <summary>Only players know how to; in other hands it is a sabre.</summary>
    internal static void Teach(playerComponentsManager character)
    {
        if (character.mainPlayerCamera is not { } view) return;

        var (body, fights) = (character.SceneObject, character.mainGrabbedObjectMeleeAttackSystem);
        SoundSource voice = new() { NearDistance = 3, FarDistance = 70 };
        SceneObject cuts = new("Flying cuts") { voice };
        meleeWeaponRangeAttacksManager sends = new()
        {
            mainGrabbedObjectMeleeAttackSystem = fights, mainPlayerCamera = view, mainPlayerController = character.mainPlayerController,
            rangeWeaponSystemInfoList =
            [
                Sends(Cut, Crescent(.55f), damage: 15, speed: 24, seconds: .55f),
                Sends(Swarm, Crescent(.2f), damage: 8, speed: 28, seconds: .4f, static shot =>
                {
                    shot.projectilesPerShoot = 9;
                    Firearms.Spreads(shot, aiming: 9, fromTheHip: 9);
                }),
                Sends(Great, Crescent(1.5f), damage: 42, speed: 13, seconds: 1.4f, shot => (shot.breakThroughObjects, shot.shootSoundEffect) = (true, roars)),
            ],
        };
        // Paying goes by name: the price below looks for this stat, and the stat's event takes the
        // amount from his health. The shots themselves use no ammunition, so this is their only
        // cost.
        Stats.Of(character).Add(new() { Name = Blood, eventToUseStat = { character.mainHealth.takeHealthWithoutDamageReaction } });
        weaponAmmoUsingPlayerStat price = new() { mainPlayerStatsSystem = character.mainPlayerStatsSystem, statToUseName = Blood };
        HungryHand hand = new() { sends = sends, price = price, who = character };
        foreach (var part in (Component[])[sends, price, hand]) body.Add(part);
        body.Add(cuts);

        // The sabre must already be in his list when Teach runs, since everything below is set on
        // that entry.
        var kind = fights.grabbedWeaponInfoList.Find(static one => one.Name == MeleeArm.Sabre);
        (kind.useMeleeWeaponAttackInfoList, kind.meleeWeaponAttackInfoList) = (true, [ArmedBlows.Sabre, ArmedBlows.SabreFromAfar]);
        kind.setInitialWeaponAttackInfoList = true;
        // This switch belongs to his whole attack system, the share below to the sabre alone. A
        // wound of 20 gives 7 back.
        fights.ignoreGetHealthFromDamagingObjects = false;
        (kind.getHealthFromDamagingObjects, kind.healthFromDamagingObjectsMultiplier) = (true, GivenBack);
        (kind.useRangeAttackID, kind.useEventsOnGrabDropObject) = (true, true);
        kind.rangeAttackInfoList = [new rangeAttackInfo { rangeAttackID = Cut, eventOnRangeAttack = { hand.SendCut } }];
        kind.eventOnGrabObject.Add(hand.Take);
        kind.eventOnDropObject.Add(hand.Leave);
        // An event system he already has is kept and added to, so its other events go on working.
        var events = body.Get<remoteEventSystem>() ?? body.Add<remoteEventSystem>();
        events.eventInfoList.Add(new() { Name = CallSwarm, eventToActive = { hand.SendSwarm } });
        events.eventInfoList.Add(new() { Name = CallGreat, eventToActive = { hand.SendGreat } });

        // Speed times seconds is how far a shot flies if it strikes nothing: 13.2 for the cut,
        // 11.2 for the swarm, 18.2 for the great cut. The push is a third of the damage, so 15
        // pushes with 5.
        meleeWeaponRangeAttacksManager.rangeWeaponSystemInfo Sends(int kind, SceneObject shape, float damage, float speed, float seconds,
            Action<weaponInfo> more = null)
        {
            weaponInfo shot = new()
            {
                Name = shape.Name, projectilesPerShoot = 1, shootAProjectile = true, weaponUsesAmmo = false, projectileDamage = damage,
                projectileSpeed = speed, useDisableTimer = true, noImpactDisableTimer = seconds, impactDisableTimer = .05f, scorchRayCastDistance = 1,
                impactForceApplied = damage / 3, forceMode = ForceMode.Impulse, shootSoundEffect = sings, damageCanBeBlocked = true,
            };
            // Runs after the common settings, so that a kind can replace them, as the great cut
            // does with its sound.
            more?.Invoke(shot);
            simpleWeaponSystem fires = new()
            {
                Enabled = false, layer = Firearm.Targets, targetToDamageLayer = Firearm.Targets, targetForScorchLayer = GameLayers.Ground,
                weaponProjectile = shape, mainCameraTransform = view.lookTransform, playerCollider = body.Get<Collider>(), playerControllerGameObject = body,
                weaponsEffectsSource = voice, weaponSettings = shot,
            };
            cuts.Add(new SceneObject(shape.Name) { fires });
            return new() { Name = shape.Name, rangeWeaponID = kind, mainSimpleWeaponSystem = fires };
        }
    }

    /// <summary>So wide from point to point, in metres.</summary>
    static SceneObject Crescent(float wide)
    {
        const int steps = 10;
        // The tilt is on the shape, which hangs below the projectile, so the flight itself isn't
        // tilted.
        SceneObject shape = new("Crescent") { Angles = new(0, 0, -12) };
        // Each half starts in the middle at full width and thins to nothing, which gives a
        // crescent with two sharp points.
        foreach (int side in (int[])[-1, 1])
            shape.Add(new SceneObject("Half")
            {
                new LineRenderer
                {
                    // The root keeps small cuts visible: one 7.5 times as wide is only about 2.7
                    // times as thick.
                    InWorld = false, StartWidth = .07f * MathF.Sqrt(wide), EndWidth = 0, Material = new(Shader.Glowing) { Color = red },
                    Points = [.. Enumerable.Range(0, steps + 1).Select(i =>
                    {
                        // The arc ends at 1.25 radians, whose sine is about .95; divided by 1.9
                        // that is half the width on each side. At 1.5 metres the points lie .75 to
                        // the side and .54 behind the middle.
                        var (sin, cos) = MathF.SinCos(1.25f * i / steps);
                        return new Vector3(side * sin * wide / 1.9f, 0, (cos - 1) * wide / 1.9f);
                    })],
                }
            });
        shape.Add(new Light { Color = new(1, .25f, .2f), Intensity = 3 + 3 * wide, Range = 4 });
        return new($"Cut of {wide:0.##} metres") { new projectileSystem(), shape };
    }
}

/// <summary>Sends the cuts of a sabre on, as long as there is blood to pay for them.</summary>
public class HungryHand : Behaviour
{
    /// <summary>Points of health that each takes, and those that it leaves to him.</summary>
    const float ForCut = 2, ForSwarm = 8, ForGreat = 14, Left = 12;

    /// <summary>Seconds from the beginning of a stroke until its cut flies.</summary>
    const float Until = .38f;

    public meleeWeaponRangeAttacksManager sends;
    public weaponAmmoUsingPlayerStat price;
    public playerComponentsManager who;

    /// <summary>Seconds in which he reads what it can do.</summary>
    const float Reads = 5;

    Routine stroke;
    /// <summary>
    /// Stays true when he lets go, so the lesson is started once and not at each grab.
    /// </summary>
    bool isKnown;

    /// <summary>Nobody throws it: the button is free for what else it can do.</summary>
    public void Take()
    {
        sends.setMeleeWeaponRangeAttackManagerActiveState(true);
        who.mainGrabbedObjectMeleeAttackSystem.setThrowWeaponActionPausedState(true);
        if (!isKnown) StartRoutine(Learn());
        isKnown = true;

        // once it is in his hand
        IEnumerator<Wait> Learn()
        {
            yield return Wait.Seconds(1);
            Get<Swing>()?.TellWay(Reads);
        }
    }

    public void Leave()
    {
        // A stroke broken off before its cut flies costs nothing, because Send takes the blood
        // only then.
        StopRoutine(ref stroke);
        sends.setMeleeWeaponRangeAttackManagerActiveState(false);
    }

    /// <summary>
    /// The blow that calls this brings its own movement, so it goes straight to Send.
    /// </summary>
    public void SendCut() => Send(FlyingCuts.Cut, ForCut);
    public void SendSwarm() => Stroke(Clips.Backhand, FlyingCuts.Swarm, ForSwarm);
    public void SendGreat() => Stroke(Clips.Cleave, FlyingCuts.Great, ForGreat);

    void Stroke(Clip movement, int kind, float blood)
    {
        if (stroke is { IsRunning: true } || who.mainGrabbedObjectMeleeAttackSystem.attackInProcess || who.mainPlayerController.actionActive) return;

        // Asked here so that no movement begins for a cut he can't afford, and again in Send,
        // since his health may fall while he waits.
        if (CanPay(blood)) StartRoutine(ref stroke, Steps());

        IEnumerator<Wait> Steps()
        {
            who.mainPlayerActionSystem.activateCustomAction(movement.Name);
            yield return Wait.Seconds(Until);
            // He may have died during the wait; then nothing is paid or sent.
            if (!who.mainPlayerController.isDead) Send(kind, blood);
            // Keeps the routine running until 88 hundredths of the movement are over, and until
            // then Stroke turns away another. For a movement of one second that is .38 and then
            // .5.
            yield return Wait.Seconds(movement.Length * .88f - Until);
        }
    }

    bool CanPay(float blood)
    {
        // The cut needs 14 points, the swarm 20 and the great cut 26, so paying never leaves him
        // fewer than 12.
        if (who.mainHealth.healthAmount >= blood + Left) return true;

        who.mainUsingDevicesSystem?.checkShowObjectMessage("There isn't enough blood in you", 2);
        return false;
    }

    void Send(int kind, float blood)
    {
        if (!CanPay(blood)) return;

        // One price serves all kinds, so the amount must be set before each payment.
        price.amountToUsePerShoot = blood;
        price.useWeaponAmmo();
        sends.fireCurrentRangeWeaponByAttackRangeID(kind);
    }
}
