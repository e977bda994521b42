using Qorvel.Audio;

namespace Qorvel;

/// <summary>One conversation: lines, of which each says which one follows it.</summary>
public class completeDialogInfo
{
    public string Name = "";
    public int ID;
    public List<dialogInfo> dialogInfoList = [];

    /// <summary>As subtitles, while the player goes on playing, and not on a panel of its own.</summary>
    public bool playDialogWithoutPausingPlayerActions;
    /// <summary>Each line goes by itself after a while.</summary>
    public bool playDialogsAutomatically = true;
    public bool pausePlayerActionsInput, pausePlayerMovementInput;
    public bool canUseInputToSetNextDialog = true;
    /// <summary>The first press shows the rest of the line, and only the next one goes on.</summary>
    public bool showFullDialogLineOnInputIfTextPartByPart = true;
    /// <summary>Lines appear bit by bit; seconds for each.</summary>
    public bool showDialogLineWordByWord;
    public float dialogLineWordSpeed = .5f;
    public bool showDialogLineLetterByLetter;
    public float dialogLineLetterSpeed = .03f;
    public bool useCustomTextAnchorAndAligment;
    public Align textAnchor = Align.Center;

    /// <summary>Who walks away has heard enough.</summary>
    public bool stopDialogIfPlayerDistanceTooFar;
    public float maxDistanceToStopDialog;
    /// <summary>He is told the same again next time.</summary>
    public bool rewindLastDialogIfStopped;
    public EventList eventOnDialogStopped = new();

    public bool playDialogOnTriggerEnter;
    public EventList eventToPlayDialogOnTriggerEnter = new();
}

/// <summary>Which line follows: a certain one, one of several, or one by a condition.</summary>
public abstract class dialogStep
{
    public string Name = "";
    public int ID;
    public int dialogInfoIDToActivate;
    public bool useRandomDialogInfoID;
    /// <summary>Any from the first to the second, and not one of the list.</summary>
    public bool useRandomDialogRange;
    public Vector2 randomDialogRange;
    public List<int> randomDialogIDList = [];

    /// <summary>The events ask for it, and the one who was asked answers.</summary>
    public bool checkConditionForNextLine;
    public int dialogInfoIDToActivateOnConditionTrue, dialogInfoIDToActivateOnConditionFalse;
    public EventList eventToCheckConditionForNextLine = new();
    public bool useEventToSendPlayerToCondition;
    public EventList<SceneObject> eventToSendPlayerToCondition = new();

    internal int Next()
    {
        if (!useRandomDialogInfoID) return dialogInfoIDToActivate;
        if (!useRandomDialogRange) return randomDialogIDList.Count == 0 ? dialogInfoIDToActivate : Chance.Pick(randomDialogIDList);

        var (first, last) = ((int)MathF.Min(randomDialogRange.X, randomDialogRange.Y), (int)MathF.Max(randomDialogRange.X, randomDialogRange.Y));
        return Chance.Range(first, last + 1);
    }

    internal void AskCondition(SceneObject player)
    {
        if (useEventToSendPlayerToCondition) eventToSendPlayerToCondition.Call(player);
        eventToCheckConditionForNextLine.Call();
    }
}

/// <summary>One line, and what can be answered.</summary>
public class dialogInfo : dialogStep
{
    public string dialogOwnerName = "", dialogContent = "";
    public List<dialogLineInfo> dialogLineInfoList = [];
    /// <summary>The line before stays above the answers.</summary>
    public bool showPreviousDialogLineOnOptions;
    public bool useNexLineButton = true, isEndOfDialog;
    /// <summary>Goes elsewhere than to the following line.</summary>
    public bool changeToDialogInfoID;
    /// <summary>Said once; after that, whoever wants to come here comes to the other one.</summary>
    public bool disableDialogAfterSelect;
    public int dialogInfoIDToJump;

    public EventList eventOnDialog = new();
    public bool useEventToSendPlayer;
    public EventList<SceneObject> eventToSendPlayer = new();
    /// <summary>The events wait until the conversation ends here.</summary>
    public bool activateWhenDialogClosed;
    public bool activateRemoteTriggerSystem;
    public string remoteTriggerName = "";

    /// <summary>Ending here, the next conversation is another one: the following, or that one.</summary>
    public bool setNextCompleteDialogID, setNewCompleteDialogID;
    public int newCompleteDialogID;

    /// <summary>Seconds, of subtitles.</summary>
    public float delayToShowNextDialogLine = 5, delayToShowThisDialogLine;

    public bool useDialogLineSound;
    public Sound dialogLineSound;
    public AudioElement dialogLineAudioElement = new();

    /// <summary>What the speaker's body does, or the player's.</summary>
    public string animationName = "";
    public float delayToPlayAnimation;
    public bool useDelayToDisableAnimation;
    public float delayToDisableAnimation;
    public bool animationUsedOnPlayer;
    public bool enableAnimatorLayer = true;
    public string animatorLayerToEnableName = "Dialogue";

    [RunTime] public bool dialogInfoDisabled;
}

/// <summary>Something that the player can answer.</summary>
public class dialogLineInfo : dialogStep
{
    public string dialogLineContent = "";
    public bool disableLineAfterSelect;
    /// <summary>Only whoever has so much of a stat, or has it, can say it.</summary>
    public bool useStatToShowLine, statIsAmount, boolStateValue;
    public string statName = "";
    public float minStateValue;

    [RunTime] public bool lineDisabled, answerNotAvailable;

    internal string Value(playerStatsSystem stats) =>
        statIsAmount ? $"{stats?.getStatValue(statName) ?? -1:0.##}" : $"{stats?.getBoolStatValue(statName) ?? false}";

    internal bool MayBeSaid(playerStatsSystem stats) => !useStatToShowLine
        || (statIsAmount ? (stats?.getStatValue(statName) ?? -1) >= minStateValue : (stats?.getBoolStatValue(statName) ?? false) == boolStateValue);
}
