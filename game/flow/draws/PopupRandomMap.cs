/// <summary>Draws some places, of which the player picks one.</summary>
public class PopupRandomMap : PopupDraw<MapData, MapDisplaySlot>
{
    public const float FADE_COLOR_ALPHA = .1f;

    [RunTime] public List<MapData> finalMaps = [];

    MapData selectedMap;
    bool goesOn;
    CanvasGroup buttonContinueCavasGroup;

    /// <summary>The places are drawn, and none is chosen yet.</summary>
    public bool CanChoose => !isRolling && selectedMap is null;

    protected override List<MapData> Drawn => finalMaps;
    protected override List<MapData> Catalogue => [.. DataManager.Instance.dicMap.Values];
    protected override MapData Certain => Catalogue.Find(static map => map.sceneName == MainMenu.guards);

    protected override void OnCreate()
    {
        base.OnCreate();
        buttonContinueCavasGroup = Utils.GetOrCreateComponent<CanvasGroup>(buttonContinue.SceneObject);
    }

    protected override void OnEnable()
    {
        (selectedMap, goesOn) = (null, false);
        base.OnEnable();
    }

    protected override void OnFrame()
    {
        if (!isRolling) buttonContinueCavasGroup.Opacity = selectedMap is null ? FADE_COLOR_ALPHA : 1;
    }

    public void ShowFinalMaps() => ShowDrawn();

    public override void UpdateSlot(int index)
    {
        var slot = slots[index];
        slot.imgDemo.Color = Color.White;
        base.UpdateSlot(index);
        slot.onButtonClick = () => SelectMap(slot);
        slot.ShowSelectHintEffect();
    }

    public void SelectMap(MapDisplaySlot chosen)
    {
        foreach (var slot in slots) slot.SetSelected(slot == chosen);
        selectedMap = chosen.mapData;
        // whoever plays by keys picks and goes on with one button
        buttonContinue.Get<Button>()?.Select();
    }

    /// <summary>A notice, an ad, and the map opens.</summary>
    public void Continue()
    {
        if (selectedMap is null || goesOn) return;

        var monsters = PopupManager.Instance.GetPopup<PopupRandomMonster>()?.finalMonsters;
        var map = selectedMap;
        if (AdBreak.Instance is not { } notice || AdManagerMedialink.Instance is not { } ads)
        {
            MainMenu.Instance.StartGame(map, monsters);
            return;
        }

        // a second notice would open the map behind the ad
        goesOn = true;
        notice.Show(() => ads.ShowInterstitial(() =>
        {
            goesOn = false;
            notice.Hide();
            MainMenu.Instance.StartGame(map, monsters);
        }, "default"));
    }

    public void FadeOutContinue() => buttonContinueCavasGroup.Opacity = MathF.Min(buttonContinueCavasGroup.Opacity, FADE_COLOR_ALPHA);

    protected override void ShowDrawn()
    {
        selectedMap = null;
        base.ShowDrawn();
    }

    protected override void Display(MapDisplaySlot slot, MapData data) => slot.Display(data);

    protected override void PrepareSlot(MapDisplaySlot slot)
    {
        slot.SetSelected(false);
        slot.onButtonClick = null;
    }

    protected override void RollSlot(MapDisplaySlot slot) => slot.DisplayRandomMap();

    protected override IEnumerable<Wait> ShowButtons()
    {
        Show(buttonChangeAll);
        foreach (var wait in Unhurried(.2f)) yield return wait;
        buttonContinue.maxAlpha = FADE_COLOR_ALPHA;
        Show(buttonContinue);
    }
}
