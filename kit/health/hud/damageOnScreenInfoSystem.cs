/*
 * Keeps a list of targets and a list of players' screens, and passes each new target, number and
 * removal on to the screens. Either side may register first, because a new screen is told of the
 * targets so far and a new target is announced to the screens so far. Targets go by IDs that count
 * up from 0 and are not used again.
 */
namespace Qorvel;

/// <summary>Tells every player's screen of each number that rises from somebody.</summary>
public class damageOnScreenInfoSystem : basicSingleManager<damageOnScreenInfoSystem>, INamedManager
{
    public bool showDamageActive = true;

    readonly List<targetInfo> targetInfoList = [];
    readonly List<playerDamageOnScreenInfoSystem> playerDamageOnScreenInfoSystemList = [];
    int currentID;

    public static string getMainManagerName() => "Damage On Screen Info Manager";

    public void addNewPlayer(playerDamageOnScreenInfoSystem newPlayer)
    {
        // A screen that registers while showDamageActive is false is not kept, and setting the
        // flag later doesn't add it; it has to register again.
        if (!showDamageActive || newPlayer is null) return;

        playerDamageOnScreenInfoSystemList.Add(newPlayer);
        foreach (var target in targetInfoList) newPlayer.addNewTarget(target);
    }

    /// <returns>The number by which the target is known; -1 while nothing is shown.</returns>
    public int addNewTarget(Transform newTarget, bool removeDamageInScreenOnDeathValue, Vector3 iconOffset)
    {
        if (!showDamageActive) return -1;

        targetInfo target = new(currentID++, newTarget, removeDamageInScreenOnDeathValue, iconOffset);
        targetInfoList.Add(target);
        foreach (var player in playerDamageOnScreenInfoSystemList) player.addNewTarget(target);
        return target.ID;
    }

    public void setDamageInfo(int targetId, float amount, bool isDamage, Vector3 direction, float healthAmount, float criticalDamageProbability)
    {
        if (!showDamageActive) return;

        foreach (var player in playerDamageOnScreenInfoSystemList)
            player.setDamageInfo(targetId, amount, isDamage, direction, healthAmount, criticalDamageProbability);
    }

    public void removeElementFromList(int targetId)
    {
        // The screens' own steps call this for a target that is gone or dead, and the caller is
        // among the screens that then drop it.
        targetInfoList.RemoveAll(target => target.ID == targetId);
        foreach (var player in playerDamageOnScreenInfoSystemList) player.removeElementFromList(targetId);
    }

    /// <summary>Somebody that numbers rise from.</summary>
    public record targetInfo(int ID, Transform target, bool removeDamageInScreenOnDeath, Vector3 iconOffset);
}
