/*
 * Takes a conversation from one line to the next, by key, by button or by an answer. GoTo makes
 * the move: it sets currentDialogContentIndex and has the content updated. Where a condition
 * decides, the move is in two halves: AskCondition calls the events, and whoever was asked calls
 * back with the result. Going on past the last line closes the dialog.
 */
namespace Qorvel;

/// <remarks>Which line comes next.</remarks>
public partial class dialogSystem
{
    /// <summary>The key to go on; in the panel it presses the button that is there.</summary>
    public void inputPlayNextDialogWioutPausingPlayer()
    {
        if (!dialogActive || Time.Now <= begun + Deaf || !currentCompleteDialogInfo.canUseInputToSetNextDialog) return;

        // The key only hurries subtitles, or a text that still appears; it moves on by itself only
        // when neither is so.
        if (AsSubtitles || appears && currentCompleteDialogInfo.showFullDialogLineOnInputIfTextPartByPart) hurried = true;
        else if (Line is { isEndOfDialog: true }) closeDialog();
        else if (Line is { useNexLineButton: true }) setNextDialog();
    }

    /// <returns>Whether the key was meant for the panel.</returns>
    internal bool GoesOnByUse()
    {
        if (!HasPanel) return false;

        if (appears || Line is not { dialogLineInfoList.Count: > 0 }) inputPlayNextDialogWioutPausingPlayer();
        // a press too many for the line before is no answer
        else if (Time.Now > told + Deaf) Answer();
        return true;
    }

    /// <summary>Gives the answer that is lit, or lights one.</summary>
    void Answer()
    {
        // So one press lights the first answer shown, and another gives it.
        if (options.Find(one => Interface.IsSelected(one.dialogOptionButton.SceneObject)) is { } lit) lit.dialogOptionButton.Click();
        else Interface.Select(options.Find(one => one.dialogOptionGameObject.ActiveInScene)?.dialogOptionButton.SceneObject, forKeys: true);
    }

    public void setNextDialog()
    {
        if (Line is not { } line) return;

        // Marked before leaving, so the jump of a line said once takes effect the next time
        // somebody comes to it.
        line.dialogInfoDisabled |= line.disableDialogAfterSelect;
        // A line that goes elsewhere does so at once, and its condition is not asked.
        if (line.changeToDialogInfoID) GoTo(line.Next());
        else if (line.checkConditionForNextLine) line.AskCondition(playerGameObject);
        else GoOn(currentDialogContentIndex + 1);
    }

    public void setNextDialogWithConditionCheckResult(bool state)
    {
        if (dialogActive && Line is { } line) GoOn(state ? line.dialogInfoIDToActivateOnConditionTrue : line.dialogInfoIDToActivateOnConditionFalse);
    }

    void GoOn(int index)
    {
        // With 4 lines, going on from index 3 gives 4, which closes the dialog.
        if (index < Lines.Count) GoTo(index);
        else closeDialog();
    }

    void GoTo(int index)
    {
        if (Lines.ElementAtOrDefault(index) is { dialogInfoDisabled: true } said) index = said.dialogInfoIDToJump;
        currentDialogContentIndex = index;
        updateDialogContent();
    }

    /// <param name="buttonToCheck">The button of the answer.</param>
    public void setDialogContentAnswer(Button buttonToCheck)
    {
        int index = options.FindIndex(option => option.dialogOptionButton == buttonToCheck);
        // Buttons stay from line to line, so one of them may have a number beyond the answers of
        // this line.
        if (dialogActive && Line is { } line && index >= 0 && index < line.dialogLineInfoList.Count) Choose(line, index);
    }

    void Choose(dialogInfo line, int index)
    {
        var answer = line.dialogLineInfoList[index];
        // answerNotAvailable was set when the panel last showed this answer.
        if (answer.answerNotAvailable || answer.lineDisabled) return;

        line.dialogInfoDisabled |= line.disableDialogAfterSelect;
        answer.lineDisabled |= answer.disableLineAfterSelect;
        // A random choice goes before the condition, which is then not asked.
        if (answer.checkConditionForNextLine && !answer.useRandomDialogInfoID)
        {
            // Kept before the events are called, because a listener may give the result within
            // that very call.
            asked = index;
            answer.AskCondition(playerGameObject);
        }
        else GoTo(answer.Next());
    }

    public void setDialogAnswerConditionCheckResult(bool state)
    {
        if (!dialogActive || Line?.dialogLineInfoList.ElementAtOrDefault(asked) is not { } answer) return;

        // No answer has the index -1, so a second result for the same question is ignored.
        asked = -1;
        GoTo(state ? answer.dialogInfoIDToActivateOnConditionTrue : answer.dialogInfoIDToActivateOnConditionFalse);
    }
}
