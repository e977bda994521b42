/// <summary>The catalogues of monsters and maps that the draws and the hunt read.</summary>
public class DataManager : Behaviour
{
    public List<MonsterData> datas = [];
    /// <summary>In the order of the menu's backdrops.</summary>
    public List<MapData> mapDatas = [];

    public static DataManager Instance;

    public readonly Dictionary<MonsterId, MonsterData> dicMonster = [];
    public readonly Dictionary<MapId, MapData> dicMap = [];

    protected override void OnCreate()
    {
        Instance = this;
        Init();
    }

    /// <summary>Of several with the same id the last one counts.</summary>
    public void Init()
    {
        dicMonster.Clear();
        foreach (var monster in datas) dicMonster[monster.id] = monster;
        dicMap.Clear();
        foreach (var map in mapDatas) dicMap[map.id] = map;
    }

    /// <summary>Null for an id that nobody has.</summary>
    public static MonsterData GetMonsterData(MonsterId id) => Instance?.dicMonster.GetValueOrDefault(id);
}
