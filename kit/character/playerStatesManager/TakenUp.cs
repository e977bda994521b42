namespace Qorvel;

/// <summary>Ways to fight that somebody takes up for a while, such as his fists, and what he comes back to.</summary>
public partial class playerStatesManager
{
    /// <summary>What he left for another way, the last one last, and whether he had a gun in his hands.</summary>
    readonly List<(string Way, bool HadGun)> left = [];

    public void TakeUp(string way)
    {
        if (way == currentPlayersModeName) return;

        left.RemoveAll(before => before.Way == way || before.Way == currentPlayersModeName);
        left.Add((currentPlayersModeName, weaponsManager != null && weaponsManager.isUsingWeapons()));
        ChangeTo(left[^1].HadGun, way);
    }

    /// <summary>He can do again what he could before.</summary>
    /// <param name="drawsGun">If he had one in his hands, it comes back into them.</param>
    public void LayDown(string taken, bool drawsGun = true)
    {
        // whoever began with it, as a loaded game has him do, left nothing for it
        var (way, hadGun) = left.Count > 0 ? left[^1] : (playersMode.Find(mode => mode.modeEnabled && mode.nameMode != taken)?.nameMode, false);
        ChangeTo(hadGun && drawsGun, way);
        if (left.Count > 0 && currentPlayersModeName == way) left.RemoveAt(left.Count - 1);
    }

    /// <param name="movesGun">One is put away for it, or comes back.</param>
    void ChangeTo(bool movesGun, string way)
    {
        // else nobody who has one in his hand can do anything else
        bool usual = weaponsManager is { drawKeepWeaponWhenModeChanged: true };
        weaponsManager?.drawKeepWeaponWhenModeChanged = movesGun;
        setPlayerModeByName(way);
        weaponsManager?.drawKeepWeaponWhenModeChanged = usual;
    }
}
