namespace HollowHunt;

/// <summary>Blows, shots and powers.</summary>
public partial class Deeds
{
    /// <summary>Metres between two bodies from which blows begin, and seconds after which he gives up getting there.</summary>
    const float Near = 1.25f, RunsAtMost = 2.6f;

    static readonly Color light = new(.55f, .8f, 1);
    static readonly Spray motes = Glints.Motes("Turn", light, speed: 4, life: .5f, size: .035f, stretch: .012f);
    static readonly SceneObject flash = Glints.Flash("Turn", light, motes, 30);

    /// <summary>He runs up to his opponent, strikes with whatever he has in his hand, and runs back to his place.</summary>
    public IEnumerator<Wait> Strike(int blows)
    {
        Attacked = Target;
        float near = IsArmed && hub.mainFindObjectivesSystem is { } mind ? mind.minDistanceToEnemyUsingMelee : Near;
        foreach (var wait in RunTo(TargetPlace, near)) yield return wait;

        // an axe does more with each
        if (IsArmed) blows--;
        else RaiseFists();
        // whoever staggers may look anywhere
        hub.mainMatchPlayerToTargetSystem?.useFrontPositionAsPositionToMatch = false;
        for (int i = 0; i < blows && Target is { } target && !applyDamage.checkIfDead(target); i++)
        {
            // the blow before has driven him back
            if (i > 0) foreach (var wait in RunTo(TargetPlace, near - .3f)) yield return wait;
            Face(target.Transform.Position);
            yield return Wait.Seconds(BeginBlow(i) + .08f);
        }
        float latest = Time.Now + 1.2f;
        while (Time.Now < latest && (hub.mainCloseCombatSystem is { combatPlaying: true } || Blades is { attackInProcess: true })) yield return Wait.Frame;

        StopStriking();
        Attacked = null;
        foreach (var wait in RunTo(() => Home, .15f)) yield return wait;

        Vector3 TargetPlace() => Target?.Transform.Position ?? Transform.Position;
    }

    grabbedObjectMeleeAttackSystem Blades => hub.mainGrabbedObjectMeleeAttackSystem;
    bool IsArmed => Blades is { carryingObject: true };

    /// <returns>Seconds until the next one can follow.</returns>
    float BeginBlow(int place)
    {
        if (IsArmed)
        {
            if (place == 0) Blades.currentAttackIndex = 0;
            Blades.activateGrabbedObjectMeleeAttack(ArmedBlows.Next);
            return Blades.currentWaitTimeToNextAttack;
        }
        var fists = hub.mainCloseCombatSystem;
        if (place == 0) row = Row(fists);
        if (row?.combatAttackInfoList.ElementAtOrDefault(place) is not { } blow) return 0;

        fists.useAttack(row.Name);
        return blow.minTimeToPlayNextAttack;
    }

    void StopStriking()
    {
        hub.mainCloseCombatSystem?.stopAllAttacks();
        Blades?.disableCurrentAttackInProcess();
    }

    closeCombatSystem.combatTypeInfo row;

    static closeCombatSystem.combatTypeInfo Row(closeCombatSystem fists) => fists == null ? null
        : fists.getCombatTypeInfoByName(Fighting.Combo)
            ?? Chance.Pick(fists.combatTypeInfoList.FindAll(row => row.combatTypeID == fists.combatTypeID && !row.attacksUsedOnAir));

    Vector3 Home => Turns.mainTurnBasedCombatSystem is { } middle ? middle.Transform.ToWorldPoint(Turns.currentCombatPosition) : Transform.Position;

    IEnumerator<Wait> RunTo(Func<Vector3> goal, float near)
    {
        float latest = Time.Now + RunsAtMost;
        while (Time.Now < latest && !hub.mainHealth.dead)
        {
            var way = (goal() - Transform.Position).OnPlane(Transform.Up);
            float far = way.Length() - near;
            if (far < .12f) break;

            Turns.Run(way.Normalized * Math.Clamp(far * 1.4f, .45f, 1));
            yield return Wait.Frame;
        }
        Turns.Run(default);
    }

    void Face(Vector3 place, bool atOnce = true)
    {
        var way = (place - Transform.Position).OnPlane(Transform.Up);
        if (way.Length() > .01f) Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Quaternion.Look(way, Transform.Up), atOnce ? 1 : .5f);
    }

    /// <summary>A gun is drawn, raised, fired and put away.</summary>
    public IEnumerator<Wait> Shoot(int shots)
    {
        var guns = hub.mainPlayerWeaponsManager;
        if (guns == null || Target is not { } target) yield break;

        LowerFists();
        guns.setWeaponsModeActive(true);
        guns.drawWeaponAIInput();
        float latest = Time.Now + 1.6f;
        while (Time.Now < latest && !(guns.isPlayerCarringWeapon() && !guns.currentWeaponIsMoving() && guns.currentWeaponWithHandsInPosition()))
        {
            Face(target.Transform.Position, atOnce: false);
            yield return Wait.Frame;
        }
        LookAt(target);
        guns.aimCurrentWeapon(true);
        latest = Time.Now + .7f;
        while (Time.Now < latest && !guns.isAimingWeapons()) yield return Wait.Frame;
        foreach (var wait in HoldAim(target, .35f)) yield return wait;

        for (int i = 0; i < shots && !applyDamage.checkIfDead(target); i++)
        {
            guns.shootWeapon(true);
            yield return Wait.Frame;
            guns.shootWeapon(false);
            foreach (var wait in HoldAim(target, .42f)) yield return wait;
        }
        LowerGun();
        yield return Wait.Seconds(.5f);
        RaiseFists();
    }

    IEnumerator<Wait> HoldAim(SceneObject target, float seconds)
    {
        for (float end = Time.Now + seconds; Time.Now < end;)
        {
            LookAt(target);
            yield return Wait.Frame;
        }
    }

    /// <summary>Where one can't miss him: some carry their heads far from their shoulders.</summary>
    static Vector3 ChestOf(SceneObject who) =>
        (who.Get<Animator>()?.GetBone(Bone.UpperChest) ?? applyDamage.getPlaceToShoot(who) ?? who.Transform).Position;

    Transform eyes, eyesBefore;

    /// <summary>A gun shoots where its bearer looks, and the player's own view is elsewhere meanwhile.</summary>
    void LookAt(SceneObject target)
    {
        var guns = hub.mainPlayerWeaponsManager;
        if (eyes == null)
        {
            SceneObject made = new("Eyes in his turn") { Position = new(0, 1.55f, 0) };
            SceneObject.Add(made);
            eyes = made.Transform;
        }
        if (guns.mainCameraTransform != eyes) (eyesBefore, guns.mainCameraTransform) = (guns.mainCameraTransform, eyes);
        var place = ChestOf(target);
        Face(place);
        eyes.Rotation = Quaternion.Look(place - eyes.Position);
    }

    void LowerGun()
    {
        if (eyesBefore == null || hub.mainPlayerWeaponsManager is not { } guns) return;

        guns.shootWeapon(false);
        guns.aimCurrentWeapon(false);
        guns.keepWeaponAIInput();
        (guns.mainCameraTransform, eyesBefore) = (eyesBefore, null);
    }

    /// <summary>An open hand throws a light that finds whom it is meant for.</summary>
    public IEnumerator<Wait> Cast()
    {
        if (Target is not { } target) yield break;

        Face(target.Transform.Position);
        hub.mainPlayerController.animator?.CrossFade(Clips.CastAcross.Name, .08f);
        yield return Wait.Seconds(.24f);

        var hand = hub.mainPlayerController.animator?.GetBone(Bone.RightHand) ?? Transform;
        SceneObject bolt = new("Bolt")
        {
            Glints.Ball(light * 3, .07f), Glints.Trail(light * 2, .16f, .18f), new Light { Color = light, Intensity = 6, Range = 6 }
        };
        bolt.Transform.Position = hand.Position;
        Scenes.Current.Add(bolt);
        Sounds.PlayAt(cast, hand.Position, nearDistance: 4);
        var from = hand.Position;
        float seconds = MathF.Max(Vector3.Distance(from, target.Transform.Position) / 22, .12f);
        for (float share = 0; share < 1 && target is { IsDestroyed: false }; share += Time.FrameTime / seconds)
        {
            var to = ChestOf(target);
            bolt.Transform.Position = Vector3.Lerp(from, to, share) + Vector3.Up * (MathF.Sin(share * MathF.PI) * .35f);
            yield return Wait.Frame;
        }
        var way = (bolt.Transform.Position - from).Normalized;
        bolt.Destroy();
        Burn(target, 26, way);
        yield return Wait.Seconds(.7f);
    }

    /// <summary>Both arms draw it down, on one after the other.</summary>
    public IEnumerator<Wait> Storm()
    {
        hub.mainPlayerController.animator?.CrossFade(Clips.CallDown.Name, .08f);
        yield return Wait.Seconds(.45f);

        foreach (var one in Opponents())
        {
            if (one.mainGameObject == null || one.mainHealth.dead) continue;

            var place = one.mainTransform.Position;
            for (int i = 0; i < 16; i++) motes.Throw(4, place + Vector3.Up * (i * .45f), Quaternion.Identity);
            Burn(one.mainGameObject, 20, Vector3.Down);
            yield return Wait.Seconds(.22f);
        }
        yield return Wait.Seconds(.6f);
    }

    void Burn(SceneObject victim, float harm, Vector3 way)
    {
        if (victim == null) return;

        var place = ChestOf(victim);
        Effects.Show(flash, place, -way);
        Sounds.PlayAt(struck, place, nearDistance: 4);
        applyDamage.Hurt(victim, new(harm, way, place, SceneObject, SceneObject) { SearchesWeakSpot = false });
    }

    List<turnBasedCombatUISystem.characterInfo> Team(bool own)
    {
        if (Fight is not { } fight) return [];

        bool isPlayers = fight.playerTeamCharacterList.Exists(one => one.mainGameObject == SceneObject);
        return isPlayers == own ? fight.playerTeamCharacterList : fight.enemyTeamCharacterList;
    }

    List<turnBasedCombatUISystem.characterInfo> Opponents() => Team(own: false);

    static readonly Sound
        cast = new("cast in turn", 3, i => Wave.Tone(.5f, t => 520 + 60 * i + 900 * t).Struck(.16f)
            .With(Wave.Noise(.5f, 71 + i).Band(1900, 2).Struck(.12f), .5f).Loud(-21).Samples),
        struck = new("light strikes", 3, i => Wave.Noise(.5f, 30 + i).Band(t => 500 + 2600 * MathF.Exp(-t * 12), 1.4f).Struck(.1f)
            .With(Wave.Tone(.5f, 88).Struck(.12f), .8f).Loud(-17).Samples);
}
