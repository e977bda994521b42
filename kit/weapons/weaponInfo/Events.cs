/*
 * Pairs events with switches, so that a designer can attach actions to firing, drawing, aiming,
 * reloading and changing hands. It holds data alone: a flag says whether its moment is used, and
 * the EventList after it says what is called. The lists are created with the settings, so they are
 * empty and not null until somebody fills them. Copy gives the new settings their own flags but
 * the same lists, so an action added through one is in the other as well.
 */
namespace Qorvel;

/// <remarks>What else happens with it. First person includes full-body awareness.</remarks>
public partial class weaponInfo
{
    // the keys to fire, of a weapon with an ability
    public bool useDownButton;
    public EventList downButtonAction = new();
    public bool useHoldButton;
    public EventList holdButtonAction = new();
    public bool useUpButton;
    public EventList upButtonAction = new();
    /// <summary>In full-body awareness only who fires without aiming calls it.</summary>
    public bool ignoreUpButtonActionOnFBA;
    public bool useEventOnFireWeapon;
    public EventList eventOnFireWeapon = new();

    /// <summary>
    /// Drawing has three pairs for its start and three for its stop: one without a view, one for
    /// third person and one for first person. Each has its own flag.
    /// </summary>
    public bool useStartDrawAction;
    public EventList startDrawAction = new();
    public bool useStopDrawAction;
    public EventList stopDrawAction = new();
    public bool useStartDrawActionThirdPerson;
    public EventList startDrawActionThirdPerson = new();
    public bool useStopDrawActionThirdPerson;
    public EventList stopDrawActionThirdPerson = new();
    public bool useStartDrawActionFirstPerson;
    public EventList startDrawActionFirstPerson = new();
    public bool useStopDrawActionFirstPerson;
    public EventList stopDrawActionFirstPerson = new();

    /// <summary>
    /// Aiming, unlike drawing, has no pair that is free of the view; an action for both views has
    /// to be entered in both lists.
    /// </summary>
    public bool useStartAimActionThirdPerson;
    public EventList startAimActionThirdPerson = new();
    public bool useStopAimActionThirdPerson;
    public EventList stopAimActionThirdPerson = new();
    public bool useStartAimActionFirstPerson;
    public EventList startAimActionFirstPerson = new();
    public bool useStopAimActionFirstPerson;
    public EventList stopAimActionFirstPerson = new();

    public bool useSecondaryAction;
    public EventList secondaryAction = new();
    public bool useSecondaryActionOnDownPress;
    public EventList secondaryActionOnDownPress = new();
    public bool useSecondaryActionOnUpPress;
    public EventList secondaryActionOnUpPress = new();
    public bool useSecondaryActionOnHoldPress;
    public EventList secondaryActionOnHoldPress = new();
    /// <summary>
    /// One setting for all four secondary actions above, which otherwise have a flag each.
    /// </summary>
    public bool useSecondaryActionsOnlyAimingThirdPerson;
    /// <summary>There without aiming, too.</summary>
    public bool allowUseSecondaryActionOnFBA;

    public bool useForwardActionEvent;
    public EventList forwardActionEvent = new();
    public bool useBackwardActionEvent;
    public EventList backwardActionEvent = new();

    /// <summary>
    /// Three flags stand before four lists: the flags tell the views apart, but not one weapon from
    /// a pair. Whoever turns on a view should therefore look at both of its lists.
    /// </summary>
    public bool useReloadEvent, useReloadEventThirdPerson, useReloadEventFirstPerson;
    public EventList reloadSingleWeaponThirdPersonEvent = new(), reloadDualWeaponThirdPersonEvent = new();
    public EventList reloadSingleWeaponFirstPersonEvent = new(), reloadDualWeaponFirstPersonEvent = new();
    /// <summary>
    /// The one flag here that starts as true.
    /// </summary>
    public bool useThirdPersonEventOnReloadOnFBAView = true;
    public bool useEventOnCancelReload;
    public EventList eventOnCancelReload = new();

    /// <summary>Its character got it, or lost it.</summary>
    public bool useEventOnWeaponActivated;
    public EventList eventOnWeaponActivated = new();
    public bool useEventOnWeaponDeactivated;
    public EventList eventOnWeaponDeactivated = new();
}
