namespace HollowHunt;

/// <summary>Keeps who has been won over. Whoever follows comes along into the next scene; whoever waits is found where he was left.</summary>
public class saveCompanionsInfo : saveSceneCategory<persistanceCompanionsBySaveSlotInfo, persistancePlayerCompanionsInfo, persistanceCompanionInfo>
{
    /// <summary>In place of a scene's number, of those who are wherever their leader is.</summary>
    const int WithHim = -1;

    /// <summary>Seconds until everybody has woken up who is there from the beginning.</summary>
    const float Wakes = .1f;

    bool isRecalling, isDue;

    protected override CategoryWords Words { get; } =
        new("Saving companions", "Loading companions", "Number of companions: ", "Companions Loaded in Save Number ");
    protected override bool MaySave => true;
    protected override bool MayLoad => true;

    protected override bool IsHere(persistanceCompanionInfo entry) => entry.scene is WithHim || entry.scene == CurrentScene;

    public override persistancePlayerCompanionsInfo getPersistanceList(int playerID, bool showDebugInfo) => new()
    {
        playerID = playerID,
        companionList = isRecalling ? persistanceInfoList.FindAll(IsHere)
            : Scenes.FindAll<Companion>().FindAll(one => one.Leader == SceneObject).ConvertAll(static one =>
            {
                var place = one.Post;
                return new persistanceCompanionInfo
                {
                    name = one.Name, scene = one.Waits ? CurrentScene : WithHim, hides = one.Hides, x = place.X, y = place.Y, z = place.Z,
                    health = one.Get<health>().healthAmount, weapons = one.Weapons
                };
            })
    };

    public override void loadInfoOnMainComponent() => isRecalling = isDue = persistanceInfoList.Count > 0;

    // whoever is hunted isn't there yet while his game is loaded
    protected override void OnFrame()
    {
        if (!isDue) return;

        isDue = false;
        StartRoutine(Recall());
    }

    IEnumerator<Wait> Recall()
    {
        yield return Wait.Seconds(Wakes);
        isRecalling = false;
        // without a map to walk by he would be lost
        bool isWalkable = Scenes.Find<NavSurface>() != null;
        foreach (var entry in persistanceInfoList)
        {
            var companion = Scenes.FindAll<Companion>(inactiveToo: true).Find(one => one.Name == entry.name);
            // nobody is in two places
            if (!IsHere(entry)) companion?.Transform.Parent.SceneObject.Destroy();
            else if (isWalkable && (companion ?? Followers.Make(entry.name)) is { } found)
            {
                yield return Wait.Frame;
                if (entry.scene == WithHim) found.GoOnWith(SceneObject);
                else found.GoOnWaiting(SceneObject, new(entry.x, entry.y, entry.z), entry.hides);
                found.GoOnAs(entry.health, entry.weapons);
            }
        }
    }
}

public class persistanceCompanionsBySaveSlotInfo : ISlotRecord<persistancePlayerCompanionsInfo>
{
    public int saveNumber;
    public List<persistancePlayerCompanionsInfo> playerCompanionsList = [];

    int ISlotRecord<persistancePlayerCompanionsInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerCompanionsInfo> ISlotRecord<persistancePlayerCompanionsInfo>.Players
    {
        get => playerCompanionsList;
        set => playerCompanionsList = value;
    }
}

public class persistancePlayerCompanionsInfo : IPlayerRecord<persistanceCompanionInfo>
{
    public int playerID;
    public List<persistanceCompanionInfo> companionList = [];

    int IPlayerRecord<persistanceCompanionInfo>.ID => playerID;
    List<persistanceCompanionInfo> IPlayerRecord<persistanceCompanionInfo>.Entries => companionList ??= [];
}

/// <summary>Somebody who was won over, where he waits and how he is. Older games don't know the last.</summary>
public class persistanceCompanionInfo
{
    public string name;
    public int scene;
    public bool hides;
    public float x, y, z;
    public float health;
    public List<string> weapons;
}
