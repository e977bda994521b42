namespace HollowHunt;

/// <summary>What somebody says, and what can be answered.</summary>
static class Talk
{
    public static SceneObject Make(playerComponentsManager character)
    {
        Label speaker = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Flame), line = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone),
            said = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone);
        speaker.Bold = true;
        (speaker.Align, line.Align) = (Align.Left, Align.TopLeft);
        said.Ground = Look.Ground;
        SceneObject answers = new("Answers") { Pane.At(Align.Center, 900, 60), new Column() }, answer = Pieces.Button("", null),
            subtitle = new("Subtitle")
            {
                Pane.At(Align.Bottom, 0, 200, 1200, 44), new CanvasGroup(), new OverTheWorld(), new Prompt { row = 2 },
                new Caption { pause = character.mainPauseManager, said = said }, said
            };
        answer.Audible().Active = false;
        answer.Get<Button>().OnlyIfLit = true;
        var talks = character.Add(new dialogSystem
        {
            playerGameObject = character.SceneObject, regularAnswerColor = Look.Bone, notAvailableAnswerColor = Look.Ash, availableAnswerColor = Look.Ember,
            currentDialogOwnerNameText = speaker, mainLineText = line, dialogOptionsPanel = answers, dialogOptionsParent = answers.Transform,
            dialogOptionPrefab = answer, simpleDialogContent = subtitle, simpleDialogText = said,
        });
        talks.nextLineButton = PressedByUse.On(Pieces.Button("Go on", talks.inputPlayNextDialogWioutPausingPlayer), false);
        talks.closeDialogButton = PressedByUse.On(Pieces.Button("Goodbye", talks.inputPlayNextDialogWioutPausingPlayer), false);
        talks.dialogPanel = Pieces.Panel("Talk", new()
        {
            AnchorMin = new(.5f, 0), AnchorMax = new(.5f, 0), Pivot = new(.5f, 0), Size = new(1000, 260), AnchoredPosition = new(0, 70)
        }, new("Speaker") { new Pane(), speaker, Leaves(character) },
            new("Line") { new Pane(), line }, answers, talks.nextLineButton, talks.closeDialogButton).Fitting();
        talks.dialogPanel.Active = subtitle.Active = false;
        return new SceneObject("Talk")
        {
            new SceneObject("Conversation") { new Canvas { Order = 32 }, new CanvasGroup(), new HiddenWhilePaused(), talks.dialogPanel.Audible(), answer },
            new SceneObject("Subtitles") { new Canvas { Order = 38 }, subtitle }
        }.SpokenBy("Missions");
    }

    static SceneObject Leaves(playerComponentsManager character)
    {
        var leaves = HeldKey.Make("Hold to leave", "Leave", Pane.At(Align.TopRight, 0, -16, 360, 44), new() { character.mainPauseManager.goBack });
        leaves.Add(new LayoutSize { IgnoredByLayout = true });
        return leaves;
    }
}
