/*
 * Wires the component to its character, runs it frame by frame and decides whether the character
 * may strike. OnStart takes over the combos, finds the missing parts and prepares sounds before it
 * may enter the mode. OnFrame first drops a lost attack, then either counts timerCombat down or,
 * when none is left, deals with old combos, the idle stance and stacked attacks. LetGo is the
 * shared ending for a disabled component and for triggers switched off.
 */
namespace Qorvel;

/// <summary>Fists and feet: a character's combos, blows and blocks.</summary>
/// <remarks>Whoever wants to strike names a combo, again and again. The clips tell when each of its attacks begins and ends.</remarks>
public partial class closeCombatSystem : Behaviour
{
    public bool combatSystemEnabled;
    public bool activateCloseCombatSystemAtStart;
    /// <summary>Which of the body's ways to fight; each kind of body has its own.</summary>
    public int combatTypeID;
    public List<combatTypeInfo> combatTypeInfoList = [];
    public bool showDebugPrint;

    public playerController playerControllerManager;
    public headTrack mainHeadTrack;
    public Animator animator;
    public healthManagement mainHealth;
    public playerInputManager playerInput;
    public staminaSystem mainStaminaSystem;
    public matchPlayerToTargetSystem mainMatchPlayerToTargetSystem;

    /// <summary>Modes of moving in which the character can strike as well.</summary>
    public bool checkExternalControllerBehaviorActiveList;
    public List<string> externalControllerBehaviorNameListToUseCloseCombat = [];

    protected override void OnStart()
    {
        // Done before any combo is chosen, because Arm looks currentCombo up in this list with
        // IndexOf, and a combo taken from the earlier list might not be found.
        combatTypeInfoList = combatTypeInfoList.ConvertAll(type => type.Own());
        FindParts();
        originalUseMatchTargetSystemOnAttack = useMatchTargetSystemOnAttack;
        foreach (var surface in surfaceInfoOnMeleeAttackList) surface.PrepareSounds(mainAudioSource);
        // Stays last, since entering the mode already uses the controller, health and head that
        // FindParts looks up.
        if (activateCloseCombatSystemAtStart) setCurrentPlayerMode(true);
    }

    protected override void OnFrame()
    {
        if (HasLostAttack) stopAllAttacks();
        KeepArmsUp();
        // Only one branch runs in a frame, so stacked attacks wait until the frame after the count
        // has run out.
        if (timerCombat > 0) CountDown();
        else
        {
            ForgetCombos();
            RestIdle();
            StrikeFromStack();
        }
        // Whatever was stacked is thrown away during another action, so it can't strike once that
        // action ends.
        if (playerControllerManager is { actionActive: true }) ClearStack();
    }

    protected override void OnDisable() => LetGo();

    void FindParts()
    {
        var hub = Get<playerComponentsManager>();
        // Parts assigned beforehand are kept. Without a hub the others simply stay null.
        playerControllerManager ??= hub?.mainPlayerController;
        playerInput ??= hub?.mainPlayerInputManager;
        mainHealth ??= hub?.mainHealth;
        mainHeadTrack ??= hub?.mainHeadTrack;
        mainMatchPlayerToTargetSystem ??= Get<matchPlayerToTargetSystem>();
        // Depends on the controller found above, so it can't move ahead of it.
        animator ??= playerControllerManager?.animator;
    }

    /// <summary>Ends everything at once, because the body can't go on.</summary>
    void LetGo()
    {
        stopAllAttacks();
        // The waiting routine and the flag are cleared before the block is lowered, so neither can
        // bring it back.
        StopRoutine(ref raisingBlock);
        blockActivePreviously = false;
        if (blockActive) disableBlockState();
    }

    /// <summary>
    /// Without a controller the answer is false. The check on movement comes last, so its log lines
    /// appear only when everything else would have allowed the attack.
    /// </summary>
    public bool canUseCombat() =>
        currentPlayerMode && combatSystemEnabled
            && playerControllerManager is { gravityPowerActive: false, usingPowers: false, playerNavMeshEnabled: false } who
        && canUseInput() && (combatModeActivatedTemporally || !who.isPlayerUsingWeapons()) && MayStrikeWhileMoving(who);

    public bool canUseInput() => playerControllerManager is { isDead: false } who && !who.playerIsBusy();

    bool MayStrikeWhileMoving(playerController who)
    {
        if (!who.externalControllBehaviorActive) return true;

        string way = who.currentExternalControllerBehaviorName;
        // With the list switched off, every external way of moving forbids attacks; with it on,
        // only the names in it allow them, and an empty list allows none.
        bool may = checkExternalControllerBehaviorActiveList && externalControllerBehaviorNameListToUseCloseCombat.Contains(way);
        if (!may) Log.If(showDebugPrint, checkExternalControllerBehaviorActiveList
            ? $"External Controller behavior active not included on the behavior list {way}, avoid to use close combat"
            : "External Controller behavior active, avoid to use close combat");
        return may;
    }
}
