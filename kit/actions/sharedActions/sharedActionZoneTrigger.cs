/*
 * Offers a player a shared action by name when his collider enters a volume, and perhaps another
 * when it leaves. Both events ask PlayerOf whether the collider counts, then use Offer to switch
 * on the player's button activator and hand it the name. Apart from that, a custom name can be set
 * on his remote activator on entry and taken away on exit.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>A volume that tells whoever is within what he can do there with somebody else.</summary>
public class sharedActionZoneTrigger : Behaviour
{
    public bool sharedActionZoneTriggerEnabled = true;
    public string sharedActionZoneNameOnEnter = "";
    /// <summary>Offered for so many seconds only.</summary>
    public bool useSharedActionTimerOnEnter;
    public float sharedActionTimerOnEnter;
    public bool setSharedActionZoneOnExit;
    public string sharedActionZoneNameOnExit = "";
    public bool useSharedActionTimerOnExit;
    public float sharedActionTimerOnExit;

    public bool enableSharedActionRemoteActivatorOnTriggerEnter, disableSharedActionRemoteActivatorOnTriggerExit;
    /// <summary>What he asks others for meanwhile, whatever it would be elsewhere.</summary>
    public bool setCustomSharedActionNameOnEnter;
    public string customSharedActionNameOnEnter = "";
    public bool removeCustomSharedActionNameOnExit;

    /// <summary>One of both lets somebody in; without any it is nobody.</summary>
    public bool useTagList, useLayerMask;
    public List<string> tagList = [];
    public int layerMask;

    protected override void OnTriggerEnter(Collider other)
    {
        // A player without a button activator is passed over altogether, so he gets no custom name
        // either.
        if (PlayerOf(other) is not { mainSharedActionButtonActivator: { } button } player) return;

        if (enableSharedActionRemoteActivatorOnTriggerEnter) Offer(button, sharedActionZoneNameOnEnter, useSharedActionTimerOnEnter, sharedActionTimerOnEnter);
        if (setCustomSharedActionNameOnEnter) player.mainSharedActionSystemRemoteActivator?.setCustomSharedActionNameToUse(customSharedActionNameOnEnter);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (PlayerOf(other) is not { mainSharedActionButtonActivator: { } button } player) return;

        if (setSharedActionZoneOnExit) Offer(button, sharedActionZoneNameOnExit, useSharedActionTimerOnExit, sharedActionTimerOnExit);
        // Has to come after the exit offer, which switches the activator on; with both set,
        // disabling has the last word.
        if (disableSharedActionRemoteActivatorOnTriggerExit) button.disableActivator();
        if (removeCustomSharedActionNameOnExit) player.mainSharedActionSystemRemoteActivator?.removeCustomSharedActionName();
    }

    static void Offer(sharedActionButtonActivator button, string name, bool timed, float seconds)
    {
        button.enableActivator();
        // The seconds follow the name after a semicolon: "Push" for 2.5 seconds becomes
        // "Push;2.5", with a decimal point in every culture.
        button.setSharedActionName(timed ? string.Create(CultureInfo.InvariantCulture, $"{name};{seconds}") : name);
    }

    /// <summary>
    /// Null when the trigger is off, no filter matches or the object has no components manager.
    /// </summary>
    playerActionSystem PlayerOf(Collider other) =>
        sharedActionZoneTriggerEnabled
        && (useTagList && tagList.Contains(other.SceneObject.Tag) || useLayerMask && Layers.Has(layerMask, other.SceneObject.Layer))
            ? other.Get<playerComponentsManager>()?.mainPlayerActionSystem : null;
}
