/// <summary>A card with a place on it, that can be picked.</summary>
public class MapDisplaySlot : Behaviour
{
    public Image imgSelect, imgDemo;
    public Label txtName, txtDescription;
    /// <summary>Invites to pick one.</summary>
    public SceneObject arrow;

    [RunTime] public Action onButtonClick;

    MapId lastMap;

    public bool selected { get; private set; }
    public MapData mapData { get; private set; }

    /// <summary>Never the same twice in a row, if there are others.</summary>
    public MapData DisplayRandomMap()
    {
        var all = DataManager.Instance.mapDatas;
        var shown = Chance.Pick(all.FindAll(m => m.id != lastMap)) ?? Chance.Pick(all);
        lastMap = shown.id;
        Display(shown);
        return shown;
    }

    public void Display(MapData map)
    {
        mapData = map;
        SceneObject.Active = map != null;
        if (map == null) return;

        if (imgDemo is not null) imgDemo.Texture = map.sprDemo;
        if (txtName is not null) txtName.Text = map.mapName;
        if (txtDescription is not null) txtDescription.Text = map.description;
    }

    public void SetSelected(bool state)
    {
        imgSelect.SceneObject.Active = state;
        arrow.Active = false;
        selected = state;
    }

    public void ShowSelectHintEffect()
    {
        // the frame belongs to the one that is chosen
        imgSelect.SceneObject.Active = false;
        arrow.Active = true;
    }

    public void OnClick() => onButtonClick?.Invoke();
}
