namespace Qorvel;

/// <summary>Base of what can be put on a character for a while. Each kind answers one of the two calls.</summary>
public class characterStateAffectedInfo : Behaviour
{
    public bool stateEnabled = true;
    public string stateAffectedName = "";
    [RunTime] public bool stateAffectedActive;

    public bool isStateAffectedActive() => stateAffectedActive;
    public virtual void activateStateAffected(float stateDuration, float stateAmount) { }
    public virtual void activateStateAffected(bool state) { }
}

/// <summary>Slows an AI character down, or stops it. Players are never slowed by this.</summary>
public class characterSlowDownVelocity : characterStateAffectedInfo
{
    /// <summary>Whoever is slower than this share of his pace stands.</summary>
    const float Standstill = .09f;

    public bool animationSpeedCanBeChanged = true;
    public playerController mainPlayerController;

    public override void activateStateAffected(float stateDuration, float stateAmount)
    {
        // whoever is frozen can't get slower, and would be free when the slowness ends
        if (!animationSpeedCanBeChanged || mainPlayerController is not { usedByAI: true, pauseCharacterPriority: 0 } character) return;

        character.setNewAnimSpeedMultiplierDuringXTime(stateDuration);
        character.setReducedVelocity(stateAmount);
        if (stateAmount < Standstill) character.setCanMoveAIState(false);
    }
}

/// <summary>Holds a character until it is let go.</summary>
public class freezeCharacterState : characterStateAffectedInfo
{
    public playerController mainPlayerController;
    public int pauseCharacterPriority = 2;

    public override void activateStateAffected(bool state)
    {
        stateAffectedActive = state;
        Qorvel_Utils.pauseOrResumeCharacter(state, mainPlayerController, pauseCharacterPriority);
    }
}

/// <summary>Puts a state on whoever is hit by its attack, its projectile or its place.</summary>
public class setCharacterAffectedState : Behaviour
{
    public bool affectStateEnabled = true;
    public string characterStateAffectedName = "";
    public float stateDuration;
    public float stateAmount;

    public void checkObjectDetected(SceneObject objectToDamage)
    {
        if (affectStateEnabled && objectToDamage != null)
            objectToDamage.Get<playerComponentsManager>()?.mainCharacterPropertiesSystem?.activateStateAffected(characterStateAffectedName,
                stateDuration, stateAmount);
    }
}
