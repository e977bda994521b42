namespace HollowHunt;

/// <summary>How he stands in a fight, covers himself and heals.</summary>
public partial class Deeds
{
    const float Heals = 40;

    bool hadFists, hadGun, sink, gathers, rests = true;

    static readonly Color green = new(.5f, 1, .62f);
    static readonly Spray rising = Glints.Motes("Mending", green, speed: .7f, life: 1.1f, size: .035f, rise: 1.6f);

    static readonly Sound mended = new("mended", () => Wave.Tone(1.4f, 392).Struck(.4f).With(Wave.Tone(1.4f, 494).Struck(.45f), .8f, .09f)
        .With(Wave.Tone(1.4f, 587).Struck(.5f), .7f, .18f).Loud(-22).Samples);

    public void GetReady()
    {
        if (!rests) return;

        rests = false;
        hadGun = hub.mainPlayerWeaponsManager is { } guns && guns.isPlayerCarringWeapon();
        (hadFists, sink) = (hub.mainCloseCombatSystem is { currentPlayerMode: true }, hub.mainCloseCombatSystem is { setRegularIdleAfterAttackActive: true });
        if (Get<FightMind>() is { } mind) mind.Enabled = false;
        // what a deed costs comes back by his turns, not by the clock
        if (hub.mainOtherPowers is { } powers) (gathers, powers.regeneratePower) = (powers.regeneratePower, false);
        StartRoutine(StandReady());
    }

    /// <remarks>The fight has him lay down everything first.</remarks>
    IEnumerator<Wait> StandReady()
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        if (rests) yield break;

        // but for what he carries
        hub.mainPlayerStatesManager?.disableGrabMode();
        Get<AIMeleeCombatSystemBrain>()?.setDrawOrHolsterWeaponState(true);
        // a fist that holds a gun strikes nobody
        Get<AIFireWeaponsSystemBrain>()?.setDrawOrHolsterWeaponState(false);
        if (Get<AIMeleeCombatSystemBrain>() == null) RaiseFists();
    }

    public void Rest()
    {
        if (rests) return;

        rests = true;
        if (hub.mainOtherPowers is { } powers) powers.regeneratePower = gathers;
        StopRoutine(ref doing);
        Turns.Run(default);
        Attacked = null;
        LowerGuard();
        LowerGun();
        if (hub.mainCloseCombatSystem is { } fists) fists.setRegularIdleAfterAttackActive = sink;
        if (hadFists) hub.mainPlayerController.setCurrentIdleIDValue(0);
        else LowerFists();
        // a shot in his turn ends with the gun put away
        if (hadGun && !hub.mainHealth.dead && hub.mainPlayerWeaponsManager is { } guns && !guns.isPlayerCarringWeapon())
        {
            guns.setWeaponsModeActive(true);
            guns.drawWeaponAIInput();
        }
        if (Get<FightMind>() is { } mind) mind.Enabled = true;
    }

    void RaiseFists()
    {
        if (IsArmed || hub.mainCloseCombatSystem is not { } fists) return;

        if (!fists.currentPlayerMode) fists.setCurrentPlayerMode(true);
        // at peace they would sink after a while
        fists.setRegularIdleAfterAttackActive = false;
        hub.mainPlayerController.setCurrentIdleIDValue(Fighting.Guard);
    }

    void LowerFists()
    {
        if (hub.mainCloseCombatSystem is { currentPlayerMode: true } fists) fists.setCurrentPlayerMode(false);
    }

    /// <summary>His arms stay up until it is his turn again.</summary>
    public IEnumerator<Wait> Cover()
    {
        RaiseFists();
        hub.mainCloseCombatSystem?.setBlockStateWithoutInputCheck(true);
        hub.mainPlayerStatsSystem?.increasePlayerStat(EnergyStat, Gathers);
        for (int i = 0; i < 3; i++)
        {
            motes.Throw(8, Transform.Position + Transform.Up * (.5f + i * .4f), Transform.Rotation);
            yield return Wait.Seconds(.22f);
        }
    }

    public void LowerGuard() => hub.mainCloseCombatSystem?.setBlockStateWithoutInputCheck(false);

    public IEnumerator<Wait> Mend()
    {
        var hurt = Team(own: true).Where(static one => one.mainGameObject != null && !one.mainHealth.dead)
            .MinBy(static one => one.mainHealth.healthAmount / one.mainHealth.maxHealthAmount);
        if (hurt == null) yield break;

        if (hurt.mainGameObject != SceneObject) Face(hurt.mainTransform.Position);
        hub.mainPlayerController.animator?.CrossFade(Clips.CallDown.Name, .1f);
        yield return Wait.Seconds(.42f);

        Sounds.PlayAt(mended, hurt.mainTransform.Position, nearDistance: 5);
        hurt.mainHealth.getHealth(Heals);
        Turns.updateAllCharacterStatsUIValue();
        for (int i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.4f);
            rising.Throw(5, hurt.mainTransform.Position + new Vector3(sin * .45f, .2f + i * .16f, cos * .45f), Quaternion.Identity);
            yield return Wait.Seconds(.09f);
        }
        yield return Wait.Seconds(.2f);
    }
}
