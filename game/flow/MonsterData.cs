public enum MonsterId { E1, E2, E3, E4, E5, E6, E7, E8, E9, E10, E11, E12, E13, E14, E15, E16, E17, E18, E19, E20, E21, E22, E23, E24, E25, E26 }

/// <summary>A monster as the draw shows it and the hunt makes it.</summary>
public class MonsterData : DataAsset
{
    public MonsterId id;
    public string monsterName = "";
    public string description = "";
    public RareType rareType;
    public Texture sprDemo;
    /// <summary>The character that hunts.</summary>
    public SceneObject prefab { get => field ??= makePrefab?.Invoke(); set; }
    /// <summary>Makes it when the first map needs it.</summary>
    public Func<SceneObject> makePrefab;
    public Sound voice;
    public Sound scream;
}

/// <summary>On the root of every monster: which one it is.</summary>
public class MonsterInfo : Behaviour
{
    public MonsterData data;
}
