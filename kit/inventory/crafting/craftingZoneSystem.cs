/*
 * Overrides the placement state of a character's crafting system while he stands in the trigger,
 * and restores the original on leaving.
 */
namespace Qorvel;

/// <summary>Ground on which things may be placed, or may not.</summary>
public class craftingZoneSystem : Behaviour
{
    public string tagToCheck = "";
    public bool setCraftingZoneEnabledState;
    public bool craftingZoneEnabledState;

    protected override void OnTriggerEnter(Collider other) => CraftingOf(other)?.setPlacementActivePausedState(!craftingZoneEnabledState);
    protected override void OnTriggerExit(Collider other) => CraftingOf(other)?.setOriginalPlacementActivePausedState();

    /// <summary>
    /// Null for a wrong tag or a zone that isn't set to act, which makes both handlers do nothing.
    /// </summary>
    craftingSystem CraftingOf(Collider other) =>
        setCraftingZoneEnabledState && other.Tag == tagToCheck ? other.Get<playerComponentsManager>()?.mainCraftingSystem : null;
}
