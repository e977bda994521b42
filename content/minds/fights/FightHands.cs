namespace HollowHunt;

/// <summary>What somebody fights with, and how he strikes and covers himself with it: here it is his bare hands.</summary>
public class FightHands : Component
{
    public FightMind mind;
    public AICombatBrain brain;
    public closeCombatSystem fists;

    public virtual AICombatBrain Brain => brain;
    /// <summary>He shoots or throws.</summary>
    public virtual bool IsFromAfar => false;
    public virtual bool Strikes => fists.combatPlaying;
    public virtual bool IsCovered => fists.blockActive;
    /// <summary>Metres to which he comes near.</summary>
    public virtual float Reach => mind.Senses.minDistanceToEnemyUsingCloseCombat;

    /// <summary>Metres that he needs before him; 0 for whoever fights best from nearby.</summary>
    public virtual float Room => 0;
    /// <summary>He can raise them before him.</summary>
    public virtual bool CanCover => true;

    public virtual void Begin() { }
    /// <summary>In every frame: what has to be in his hands is there.</summary>
    public virtual void GoOn() { }

    public virtual void Cover(bool state) => fists.setBlockStateWithoutInputCheck(state);
    /// <summary>Between two blows: the next one has to reach him.</summary>
    public void Aim(bool low)
    {
        int wanted = low ? FistMind.Low : 0;
        if (fists.combatTypeID != wanted && !fists.combatPlaying) fists.setCombatTypeID(wanted);
    }

    public virtual void BreakOff() => fists.disableCurrentAttackInProcess();

    /// <summary>Strikes at once, and so that nobody sees it coming.</summary>
    /// <param name="more">Blows after the first.</param>
    public virtual void StrikeBack(int more)
    {
        fists.setCombatTypeID(FistMind.OutOfTurn);
        for (int i = more; i >= 0; i--) fists.useAttack(FistMind.Riposte);
    }

    public virtual void EndStrikingBack() => fists.setCombatTypeID(0);
}
