namespace Qorvel;

/// <remarks>As subtitles, while he goes on playing.</remarks>
public partial class dialogSystem
{
    public SceneObject simpleDialogContent;
    public Label simpleDialogText;

    Routine subtitles;
    /// <summary>A line still appears; and the key was pressed for it.</summary>
    bool appears, hurried;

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

    void Hurry()
    {
        if (!appears || currentCompleteDialogInfo.showFullDialogLineOnInputIfTextPartByPart) hurried = true;
    }

    IEnumerator<Wait> Tell()
    {
        var talk = currentCompleteDialogInfo;
        while (Line is { } line)
        {
            if (line.delayToShowThisDialogLine > 0) yield return Wait.Seconds(line.delayToShowThisDialogLine);
            updateDialogContent();

            float shown = Time.Now;
            (appears, hurried) = (true, false);
            foreach (var (part, seconds) in Parts(Said, talk))
            {
                ShowSubtitle(part);
                for (float until = Time.Now + seconds; Time.Now < until && !hurried;) yield return Wait.Frame;
                if (hurried) break;
            }
            ShowSubtitle(Said);
            (appears, hurried) = (false, false);

            // a long line stays a while after its end as well
            float rest = MathF.Max(line.delayToShowNextDialogLine - (Time.Now - shown), line.delayToShowNextDialogLine * .3f);
            for (float until = Time.Now + rest; (!talk.playDialogsAutomatically || Time.Now < until) && !hurried;) yield return Wait.Frame;
            currentDialogContentIndex = line.changeToDialogInfoID ? line.Next() : currentDialogContentIndex + 1;
        }
        closeDialog();
    }

    /// <summary>What can be read of a line by and by, and for how long.</summary>
    static IEnumerable<(string Part, float Seconds)> Parts(string line, completeDialogInfo talk)
    {
        if (talk.showDialogLineWordByWord)
        {
            for (int i = 0; i < line.Length; i++)
                if (line[i] is '.' or ',' or ';' || i == line.Length - 1) yield return (line[..(i + 1)], talk.dialogLineWordSpeed);
        }
        else if (talk.showDialogLineLetterByLetter)
            for (int i = 1; i <= line.Length; i++) yield return (line[..i], talk.dialogLineLetterSpeed);
    }
}
