/// <summary>A room that nobody is in.</summary>
public class RoomData
{
    public int id;
    public int playerCount;
    public MapId mapId;
}

/// <summary>Pretends to look for other players, for as long as it takes to believe it.</summary>
public class PopupFindRoom : Popup
{
    public const int MAX_PLAYER_COUNT = 8;

    public TextFindingRoom textFinding;

    [RunTime] public List<RoomData> roomDatas = [];
    [RunTime] public List<PopupFindRoomRow> rows = [];

    float nextChange;

    protected override void OnCreate()
    {
        base.OnCreate();
        rows = GetAllBelow<PopupFindRoomRow>(inactiveToo: true);
    }

    public override void Open()
    {
        base.Open();
        textFinding.Test();
        Tween.After(this, Chance.Range(1.5f, 3f), () =>
        {
            PopupManager.Instance.ShowPopup<PopupRandomMonster>();
            Close();
        }, realTime: true);
        roomDatas = [.. rows.Select(_ => CreateNewData())];
        UpdateDisplay();
    }

    protected override void OnFrame()
    {
        if (Time.Now < nextChange || roomDatas.Count == 0) return;

        nextChange = Time.Now + Chance.Range(.2f, .5f);
        int at = Chance.Range(0, roomDatas.Count);
        var room = roomDatas[at];
        // two come for one who goes
        room.playerCount = Chance.Range(0, 3) > 0 ? room.playerCount + 1 : Math.Max(room.playerCount - 1, 1);
        if (room.playerCount >= MAX_PLAYER_COUNT) roomDatas[at] = CreateNewData();
        UpdateDisplay();
    }

    public RoomData CreateNewData() => new()
    {
        id = Chance.Range(100, 999),
        playerCount = Chance.Range(2, 5),
        mapId = Utils.RandomElement(DataManager.Instance.mapDatas).id,
    };

    /// <summary>The emptiest first.</summary>
    public void UpdateDisplay()
    {
        int row = 0;
        foreach (var room in roomDatas.OrderBy(r => r.playerCount)) rows[row++].UpdateDisplay(room);
    }
}
