namespace Qorvel;

/// <summary>The list of all saved games.</summary>
public partial class saveGameSystem
{
    /// <summary>By their names: games in others are only gone on with by whoever chooses their slot. All scenes if there is none.</summary>
    public List<string> scenesToContinue = [];

    /// <summary>The folder and the name of the index and the captures.</summary>
    string FileStart => Game.getDataPath() + Game.getDataName();
    string IndexFile => FileStart + ".txt";
    /// <summary>Says the same, in case the other one is damaged.</summary>
    string SecondIndexFile => FileStart + " copy.txt";

    /// <summary>Neither of them could be understood, so nobody knows what there was.</summary>
    [RunTime] public bool indexIsLost;

    /// <summary>As it was last read or written, in common with all others in the scene.</summary>
    List<saveStationInfo> SaveList
    {
        get
        {
            if (Game == null) return [];
            // a file that couldn't be read may be whole again, and isn't written over before it is read
            if (Game.saveList.Count == 0 || Files.CouldNotRead(IndexFile)) Game.saveList = loadFile();
            return Game.saveList;
        }
    }

    /// <summary>All saved games, from the file; none when there is no file or it is damaged beyond help.</summary>
    public List<saveStationInfo> loadFile()
    {
        if (Game == null || !File.Exists(IndexFile) && !File.Exists(SecondIndexFile)) return [];

        var list = Records.Load<List<saveStationInfo>>(IndexFile);
        if (list is null)
        {
            list = Records.Load<List<saveStationInfo>>(SecondIndexFile);
            if (list is not null && !Files.CouldNotRead(IndexFile)) WriteIndex(list);
        }
        indexIsLost = list is null;
        list?.RemoveAll(entry => entry is null);
        return list ?? [];
    }

    void WriteIndex(List<saveStationInfo> list)
    {
        Records.Save(IndexFile, list);
        Records.Save(SecondIndexFile, list);
    }

    /// <summary>False for a slot whose game goes on somewhere that isn't there any more.</summary>
    public bool HasPlace(int slot) =>
        SaveList.FindLast(entry => entry.saveNumber == slot) is not { } entry || Scenes.BuildList.ElementAtOrDefault(entry.Scene) is not null;

    /// <summary>Whether there is a game to continue.</summary>
    public bool isThereSaveSlotsLoaded() => Newest() is not null;

    /// <summary>The game that was saved last, but for hidden ones and the way from scene to scene.</summary>
    public saveStationInfo Newest() =>
        loadFile().FindAll(entry => entry is { showSaveSlot: true, usedForAutoLoadSave: false } && IsToContinue(entry)).MaxBy(entry => entry.saveDate);

    public bool IsToContinue(saveStationInfo entry) =>
        scenesToContinue.Count == 0 || scenesToContinue.Contains(Scenes.BuildList.ElementAtOrDefault(entry.Scene)?.Name);

    /// <summary>A saved game: where and how it goes on. Names and order of the fields are the file's.</summary>
    public class saveStationInfo
    {
        public string chapterNumberAndName;
        public float saveStationPositionX, saveStationPositionY, saveStationPositionZ;
        public float saveStationRotationX, saveStationRotationY, saveStationRotationZ;
        public bool usePlayerCameraOrientation;
        public float playerCameraRotationX, playerCameraRotationY, playerCameraRotationZ;
        public float playerCameraPivotRotationX;
        public int saveStationScene;
        /// <summary>By which it is found when a newer version has other scenes before it. Missing in older files, which have the place's name.</summary>
        public string saveStationSceneName;
        /// <summary>Else one sees him from behind, or as the place wants it.</summary>
        public bool looksOutOfHisEyes;
        public bool isPlayerDriving;
        public string currentVehicleName;
        public int currentVehicleElementScene;
        public int currentVehicleElementID;
        /// <summary>Counted from one; none for whoever drives.</summary>
        public int currentPassengerSeat;
        /// <summary>What he has turned into, if he isn't himself.</summary>
        public string currentShapeName;
        /// <summary>The number of what he carries in both hands; 0 for nothing.</summary>
        public int carriedElementID;
        public int id;
        public int saveNumber;
        /// <summary>Seconds.</summary>
        public float playTime;
        public DateTime saveDate;
        /// <summary>The player can continue from it.</summary>
        public bool showSaveSlot;
        public bool useRaycastToPlacePlayer;
        public bool isCheckpointSave;
        /// <summary>The checkpoint, or the place to arrive at in another scene.</summary>
        public int checkpointID;
        public int checkpointSceneID;
        public bool savingGameToChangeScene;
        public bool usedForAutoLoadSave;

        /// <summary>Its place among today's scenes; -1 when it isn't there any more.</summary>
        internal int Scene => string.IsNullOrEmpty(saveStationSceneName)
            ? Scenes.IndexOf(chapterNumberAndName) is >= 0 and var named ? named : saveStationScene : Scenes.IndexOf(saveStationSceneName);

        public saveStationInfo Copy() => (saveStationInfo)MemberwiseClone();
    }
}
