namespace Qorvel;

/// <remarks>As subtitles, while he goes on playing.</remarks>
public partial class dialogSystem
{
    public SceneObject simpleDialogContent;
    public Label simpleDialogText;

    Routine subtitles, tells;
    /// <summary>A line still appears; and the key was pressed for it.</summary>
    bool appears, hurried;
    /// <summary>When it could be read whole.</summary>
    float told;

    void BeginSubtitles()
    {
        dialogInProcess = true;
        currentDialogContentSystem.setDialogInProcessState(true);
        currentDialogContentSystem.dialogActive = true;
        if (currentCompleteDialogInfo.pausePlayerMovementInput) mainPlayerController?.setCanMoveState(false, this);
        if (currentCompleteDialogInfo.pausePlayerActionsInput) eventOnPausePlayerActionsInput.Call();
        StartRoutine(ref subtitles, Tell());
    }

    void EndSubtitles()
    {
        dialogInProcess = appears = hurried = false;
        StopRoutine(ref subtitles);
        Show(simpleDialogContent, false);
        if (currentCompleteDialogInfo.pausePlayerMovementInput) mainPlayerController?.setCanMoveState(true, this);
        if (currentCompleteDialogInfo.pausePlayerActionsInput) eventOnResumePlayerActionsInput.Call();
    }

    void ShowSubtitle(string said)
    {
        Show(simpleDialogContent, true);
        Write(simpleDialogText, currentDialogContentSystem.showDialogOnwerName && Speaker != "" ? $"{Speaker}: {said}" : said);
        if (currentCompleteDialogInfo.useCustomTextAnchorAndAligment && simpleDialogText != null) simpleDialogText.Align = currentCompleteDialogInfo.textAnchor;
    }

    IEnumerator<Wait> Tell()
    {
        var talk = currentCompleteDialogInfo;
        while (Line is { } line)
        {
            if (line.delayToShowThisDialogLine > 0) yield return Wait.Seconds(line.delayToShowThisDialogLine);
            updateDialogContent();

            float shown = Time.Now;
            for (var steps = Reveal(simpleDialogText, Said); steps.MoveNext();) yield return steps.Current;

            // a long line stays a while after its end as well
            float rest = MathF.Max(line.delayToShowNextDialogLine - (Time.Now - shown), line.delayToShowNextDialogLine * .3f);
            for (float until = Time.Now + rest; (!talk.playDialogsAutomatically || Time.Now < until) && !hurried;) yield return Wait.Frame;
            currentDialogContentIndex = line.changeToDialogInfoID ? line.Next() : currentDialogContentIndex + 1;
        }
        closeDialog();
    }

    /// <summary>Lets a line appear by and by, unless he is in a hurry.</summary>
    IEnumerator<Wait> Reveal(Label label, string line)
    {
        (appears, hurried) = (true, false);
        float next = Time.Now;
        // the speaker's name stands there from the beginning
        int before = Math.Max(0, (label?.Text.Length ?? 0) - line.Length);
        foreach (var (length, seconds) in Parts(line, currentCompleteDialogInfo))
        {
            if (label != null) label.Until = before + length;
            for (next += seconds; Time.Now < next && !hurried;) yield return Wait.Frame;
            if (hurried) break;
        }
        if (label != null) label.Until = int.MaxValue;
        told = Time.Now;
        // one press shows the whole line, or goes on at once
        (appears, hurried) = (false, hurried && !currentCompleteDialogInfo.showFullDialogLineOnInputIfTextPartByPart);
    }

    /// <summary>How much of a line can be read by and by, and for how long.</summary>
    static IEnumerable<(int Length, float Seconds)> Parts(string line, completeDialogInfo talk)
    {
        if (!talk.showDialogLineWordByWord && !talk.showDialogLineLetterByLetter) yield break;

        for (int i = 1; i <= line.Length; i++)
            if (!talk.showDialogLineWordByWord) yield return (i, talk.dialogLineLetterSpeed);
            else if (line[i - 1] is '.' or ',' or ';' || i == line.Length) yield return (i, talk.dialogLineWordSpeed);
    }
}
