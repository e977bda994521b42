/// <summary>Draws who will hunt.</summary>
public class PopupRandomMonster : PopupDraw<MonsterData, MonsterDisplaySlot>
{
    /// <summary>Laid over each slot while it rolls.</summary>
    public SceneObject blackOverlay;

    [RunTime] public List<MonsterData> finalMonsters = [];

    readonly List<SceneObject> darkness = [];

    protected override List<MonsterData> Drawn => finalMonsters;
    protected override List<MonsterData> Catalogue => [.. DataManager.Instance.dicMonster.Values];

    public void ShowFinalMonsters() => ShowDrawn();

    public override void UpdateSlot(int index)
    {
        slots[index].imgDemo.Color = Color.White;
        base.UpdateSlot(index);
    }

    public void Continue()
    {
        Close();
        PopupManager.Instance.ShowPopup<PopupRandomMap>();
        if (SpawnManager.Instance is { } spawner) spawner.monsters = finalMonsters;
    }

    protected override void Display(MonsterDisplaySlot slot, MonsterData data) => slot.Display(data);

    protected override void PrepareSlot(MonsterDisplaySlot slot)
    {
        slot.buttonChange.Prepare();
        if (blackOverlay == null) return;

        var black = blackOverlay.Clone(slot.Transform);
        black.Active = true;
        var group = Mirthwell.Utils.GetOrCreateComponent<CanvasGroup>(black);
        group.TakesPointer = false;
        Tween.Run(group, 1, 0, rollDuration, opacity => group.Opacity = opacity).WithEase(Ease.InOutQuad).Then(() => black.Destroy());
        darkness.Add(black);
    }

    protected override void RollSlot(MonsterDisplaySlot slot)
    {
        slot.imgDemo.Color = Color.Black;
        slot.DisplayRandomMonster();
        slot.txtName.Text = "???";
    }

    /// <summary>Nobody who was drawn stays in the dark.</summary>
    protected override void EndRoll()
    {
        if (isHurried) darkness.ForEach(static black => black.Destroy());
        darkness.Clear();
    }

    protected override IEnumerable<Wait> ShowButtons()
    {
        foreach (var slot in slots)
        {
            Show(slot.buttonChange);
            foreach (var wait in Unhurried(.2f)) yield return wait;
        }
        foreach (var wait in Unhurried(.5f)) yield return wait;
        Show(buttonChangeAll);
        foreach (var wait in Unhurried(.2f)) yield return wait;
        Show(buttonContinue);
    }
}
