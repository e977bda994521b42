/*
 * Shows a line on the panel, with its answers as buttons. ShowPanel sets texts and buttons and
 * then selects one for the keys; ShowAnswers fills the options and tells which of them can be said
 * first. The options are made once and used again for later lines, and an option's place in the
 * list is the place of its answer in the line. A click goes to setDialogContentAnswer, which
 * relies on that.
 */
using Qorvel.Localization;

namespace Qorvel;

/// <remarks>On a panel of its own, with what can be answered.</remarks>
public partial class dialogSystem
{
    public Color regularAnswerColor = Color.White, notAvailableAnswerColor = Color.Red, availableAnswerColor = Color.Green;

    public SceneObject dialogPanel;
    public Label currentDialogOwnerNameText, mainLineText;
    /// <summary>What lies behind a line alone, and behind one with answers.</summary>
    public SceneObject dialogContentWithoutOptions, dialogContentWithOptions;
    public SceneObject dialogOptionsPanel;
    public Transform dialogOptionsParent;
    public ScrollView dialogOptionsScrollRect;
    /// <summary>Has a button, and a text below it.</summary>
    public SceneObject dialogOptionPrefab;
    public SceneObject nextLineButton, closeDialogButton;

    /// <summary>
    /// Grows to the greatest number of answers shown so far and does not shrink.
    /// </summary>
    readonly List<dialogPanelInfo> options = [];
    string previousLine = "";

    void ShowPanel(dialogInfo line)
    {
        var answers = line.dialogLineInfoList;
        Show(dialogContentWithoutOptions, answers.Count == 0);
        Show(dialogContentWithOptions, answers.Count > 0);
        Show(dialogOptionsPanel, answers.Count > 0);
        // Above answers the earlier line may stay, so that the player sees what he replies to.
        string shown = answers.Count > 0 && line.showPreviousDialogLineOnOptions ? previousLine : Said;
        Write(mainLineText, shown);
        StartRoutine(ref tells, Reveal(mainLineText, shown));
        Write(currentDialogOwnerNameText, currentDialogContentSystem.showDialogOnwerName ? Speaker : "");
        if (currentCompleteDialogInfo.useCustomTextAnchorAndAligment && mainLineText != null) mainLineText.Align = currentCompleteDialogInfo.textAnchor;

        // The end of a dialog goes before the button to go on, so the two are not shown together.
        bool goesOn = !line.isEndOfDialog && line.useNexLineButton;
        Show(closeDialogButton, line.isEndOfDialog);
        Show(nextLineButton, goesOn);
        var first = ShowAnswers(answers);
        if (dialogOptionsScrollRect != null) dialogOptionsScrollRect.VerticalPosition = 1;
        // Close, then next, then the first answer that can be said; null if there is none of them.
        Interface.Select(line.isEndOfDialog ? closeDialogButton : goesOn ? nextLineButton : first, forKeys: true);
    }

    /// <returns>The first that can be said.</returns>
    SceneObject ShowAnswers(List<dialogLineInfo> answers)
    {
        while (options.Count < answers.Count) AddOption();
        SceneObject first = null;
        // Runs over the options and not the answers, so spare ones are hidden: with 5 options and
        // 2 answers, the last 3 find no answer and are switched off.
        for (int i = 0; i < options.Count; i++)
        {
            var option = options[i];
            var answer = answers.ElementAtOrDefault(i);
            // An answer already used up is hidden but keeps its place, so the numbers of the
            // others do not shift.
            option.dialogOptionGameObject.Active = answer is { lineDisabled: false };
            if (answer is null or { lineDisabled: true }) continue;

            // Worked out each time the line is shown, as the stats may have changed; Choose
            // refuses the answer by it.
            answer.answerNotAvailable = !answer.MayBeSaid(mainPlayerStatsSystem);
            // An amount of 12.5 gives the stat's name, an arrow and 12.5; at most two decimals are
            // shown.
            string note = answer.useStatToShowLine ? $" ({missionLocalizationManager.Say(answer.statName)} -> {answer.Value(mainPlayerStatsSystem)} )" : "";
            option.dialogOptionText.Text = Answer(i) + note;
            option.dialogOptionText.Color = !answer.useStatToShowLine ? regularAnswerColor
                : answer.answerNotAvailable ? notAvailableAnswerColor : availableAnswerColor;
            // An answer not available stays visible in its own colour but is passed over for the
            // selection.
            if (!answer.answerNotAvailable) first ??= option.dialogOptionGameObject;
        }
        return first;
    }

    void AddOption()
    {
        var made = dialogOptionPrefab.Clone(dialogOptionsParent);
        dialogPanelInfo option = new()
        {
            dialogOptionGameObject = made, dialogOptionButton = made.GetBelow<Button>(inactiveToo: true),
            dialogOptionText = made.GetBelow<Label>(inactiveToo: true)
        };
        // Each button hands over itself, and its number is looked up only at the click.
        option.dialogOptionButton.Clicked.AddListener(() => setDialogContentAnswer(option.dialogOptionButton));
        options.Add(option);
    }

    static void Write(Label label, string text)
    {
        // A panel may do without some of its labels.
        if (label != null) label.Text = text;
    }

    /// <summary>The button of one answer.</summary>
    public class dialogPanelInfo
    {
        public SceneObject dialogOptionGameObject;
        public Button dialogOptionButton;
        public Label dialogOptionText;
    }
}
