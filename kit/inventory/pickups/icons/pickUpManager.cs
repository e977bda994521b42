/*
 * Keeps the shared list of pickup icons and passes each change on to the registered players, who
 * draw their own copies. setPickUpIcon finds picture and template by category and name, gives the
 * icon an ID and tells the players; removal and pausing reach them by that same ID. A player who
 * registers later is sent the icons that exist already, so the order of arrival doesn't matter.
 */
namespace Qorvel;

/// <summary>The scene's pickups by category, and which of those in the level want an icon on the players' screens.</summary>
public class pickUpManager : basicSingleManager<pickUpManager>, INamedManager
{
    public bool showIconsActive = true;
    public List<pickUpElementInfo> mainPickUpList = [];

    [RunTime] public List<pickUpIconInfo> pickUpIconList = [];
    [RunTime] public List<playerPickupIconManager> playerPickupIconManagerList = [];

    /// <summary>
    /// Only counts up, so the ID of a removed icon isn't handed out again while players look icons
    /// up by it.
    /// </summary>
    int currentID;

    public static string getMainManagerName() => "Pickup Manager";

    public void addNewPlayer(playerPickupIconManager newPlayer)
    {
        if (!showIconsActive || newPlayer is null) return;

        playerPickupIconManagerList.Add(newPlayer);
        foreach (var icon in pickUpIconList) newPlayer.setPickUpIcon(icon.target, icon.iconTexture, icon.ID, icon.iconPrefab);
    }

    public void setPickUpIcon(SceneObject target, string pickupIconGeneralName, string pickupIconName)
    {
        if (!showIconsActive) return;

        var (texture, template) = Look(pickupIconGeneralName, pickupIconName);
        pickUpIconInfo icon = new() { ID = currentID++, target = target, iconTexture = texture, iconPrefab = template };
        pickUpIconList.Add(icon);
        foreach (var player in playerPickupIconManagerList) player.setPickUpIcon(target, texture, icon.ID, template);
    }

    public void removeTarget(SceneObject target)
    {
        // Compared by reference, so the match doesn't depend on how SceneObject defines equality.
        // Only the first icon of the target is removed.
        if (showIconsActive && pickUpIconList.Find(i => ReferenceEquals(i.target, target)) is { } icon) removeElementFromPickupListCalledByPlayer(icon.ID);
    }

    /// <summary>Nobody sees it any more.</summary>
    public void removeElementFromPickupListCalledByPlayer(int ID)
    {
        foreach (var player in playerPickupIconManagerList) player.removeAtTargetByID(ID);
        pickUpIconList.RemoveAll(i => i.ID == ID);
    }

    public void setPauseState(bool state, SceneObject target)
    {
        if (!showIconsActive) return;

        foreach (var icon in pickUpIconList)
        {
            if (icon.target != target) continue;

            icon.paused = state;
            foreach (var player in playerPickupIconManagerList) player.setPauseState(state, icon.ID);
        }
    }

    (Texture, SceneObject) Look(string category, string name)
    {
        // An unknown category gives null for both: the player then uses his own template and
        // leaves its picture as it is.
        if (mainPickUpList.Find(c => Same(c.pickUpType, category)) is not { } kinds) return default;

        // Without a name, or with an unknown one, only the category's general settings count.
        var own = name == "" ? null : kinds.pickUpTypeList.Find(e => Same(e.Name, name));
        // The pickup's own picture comes before the general one. Its own template wins whenever
        // its flag is set, then the category's.
        return (own?.pickupIcon ?? (kinds.useGeneralIcon ? kinds.generalIcon : null),
            own is { useCustomIconPrefab: true } ? own.customIconPrefab : kinds.useCustomIconPrefab ? kinds.customIconPrefab : null);
    }

    static bool Same(string a, string b) => string.Equals(a, b, StringComparison.OrdinalIgnoreCase);
}
