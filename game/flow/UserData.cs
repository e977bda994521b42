using System.Text.Json.Serialization;

public enum SettingKey { Sound, Music, Vibration }

/// <summary>What the game remembers of its player; the names are those in the file.</summary>
public class UserData
{
    /// <summary>Far more than anybody plays, and far from where numbers end.</summary>
    const int MostMaps = 1_000_000_000;

    /// <summary>Maps started and not abandoned.</summary>
    public int level;
    public int maxLevel;
    public float gold;
    public float diamond;
    public float currentExp;
    /// <summary>Interstitial ads shown so far.</summary>
    public int countAdsInter;
    public Dictionary<SettingKey, bool> dicSetting = [];
    public Dictionary<int, GridPlace> shipCoordinate = [];

    /// <summary>Adds what an older or damaged file lacks.</summary>
    public void CheckValid()
    {
        (level, countAdsInter) = (Math.Clamp(level, 0, MostMaps), Math.Clamp(countAdsInter, 0, MostMaps));
        dicSetting ??= [];
        shipCoordinate ??= [];
        foreach (var key in Enum.GetValues<SettingKey>()) dicSetting.TryAdd(key, true);
    }

    public float CalculateExpRequire(int level) => MathF.Pow(5 * (level + 1), 1.2f);
}

public record struct GridPlace([property: JsonPropertyName("x")] int X, [property: JsonPropertyName("y")] int Y);
