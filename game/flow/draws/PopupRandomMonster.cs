/// <summary>Draws who will hunt.</summary>
public class PopupRandomMonster : PopupDraw<MonsterData, MonsterDisplaySlot>
{
    /// <summary>Laid over each slot while it rolls.</summary>
    public SceneObject blackOverlay;

    [RunTime] public List<MonsterData> finalMonsters = [];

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
    }

    protected override void RollSlot(MonsterDisplaySlot slot)
    {
        slot.imgDemo.Color = Color.Black;
        slot.DisplayRandomMonster();
        slot.txtName.Text = "???";
    }

    protected override IEnumerator<Wait> ShowButtons()
    {
        foreach (var slot in slots)
        {
            Show(slot.buttonChange);
            yield return Wait.Seconds(.2f);
        }
        yield return Wait.Seconds(.5f);
        Show(buttonChangeAll);
        yield return Wait.Seconds(.2f);
        Show(buttonContinue);
    }
}
