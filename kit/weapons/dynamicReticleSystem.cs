/*
 * Shows one reticle at a time and sizes it by what its character does.
 * enableOrDisableReticleByName hides the old reticle and sets the new one to its least size; a
 * name in currentReticleName then lets OnPhysicsStep call Step. Step adds up a target size from
 * the current movements, moves the pane part of the way there and can pass the opening on to the
 * weapons as spread. The target is rebuilt each step, while the pane itself carries the size from
 * one step to the next.
 */
namespace Qorvel;

/// <summary>Reticles that open while their character moves, looks around or shoots, and close again at rest.</summary>
public class dynamicReticleSystem : Behaviour
{
    public bool dynamicReticleEnbled = true;
    /// <summary>Seconds that a reticle stays open.</summary>
    public bool useDelayToResetReticleSize;
    public float delayToResetReticleSize;
    public List<dynamicReticleInfo> dynamicReticleInfoList = [];
    public bool showDebugPrint;

    public playerController mainPlayerController;
    public playerCamera mainPlayerCamera;
    public playerWeaponsManager mainPlayerWeaponsManager;

    [RunTime] public bool reticleActive;
    [RunTime] public string currentReticleName = "";
    [RunTime] public dynamicReticleInfo currentDynamicReticleInfo;
    /// <summary>It is on its way there.</summary>
    [RunTime] public Vector2 currentReticleSizeDelta;

    /// <summary>
    /// Set on each step that opens the reticle. 0 means that it hasn't opened since it was shown,
    /// so there is no delay to wait out.
    /// </summary>
    float lastTimeIncreaseReticleActive;

    public bool isReticleActive() => reticleActive;

    /// <summary>One at a time.</summary>
    public void enableOrDisableReticleByName(string reticleName, bool state)
    {
        // Asking for the reticle that is already shown changes nothing; going on would shrink it
        // back to its least size.
        if (!dynamicReticleEnbled || state && reticleActive && reticleName != "" && reticleName == currentReticleName) return;

        if (reticleActive && currentDynamicReticleInfo is { } before)
        {
            if (before.reticleRectTransform != null) before.reticleRectTransform.SceneObject.Active = false;
            // The spread lives in the weapons manager and would outlast the reticle if it weren't
            // set to 0 here.
            if (before.addSpreadToWeapon) mainPlayerWeaponsManager?.setExternalSpreadMultiplier(0);
        }
        // The empty name stops the steps. It is filled again after the new reticle proves to be
        // enabled and to have a pane, so Step can use both unchecked.
        currentReticleName = "";
        if (!state)
        {
            reticleActive = false;
            return;
        }

        Log.If(showDebugPrint, $"reticle {reticleName}");
        if (dynamicReticleInfoList.Find(reticle => reticle.Name == reticleName) is not { } next) return;

        currentDynamicReticleInfo = next;
        if (!next.reticleEnabled || next.reticleRectTransform == null) return;

        reticleActive = true;
        currentReticleName = next.Name;
        lastTimeIncreaseReticleActive = 0;
        next.reticleRectTransform.Size = currentReticleSizeDelta = next.reticleMinDeltaSize;
        next.reticleRectTransform.SceneObject.Active = true;
    }

    protected override void OnPhysicsStep()
    {
        if (currentReticleName != "") Step(currentDynamicReticleInfo);
    }

    void Step(dynamicReticleInfo reticle)
    {
        var pane = reticle.reticleRectTransform;
        var least = reticle.reticleMinDeltaSize;
        var most = reticle.reticleMaxDeltaSize;
        bool grows = false;
        // Starting from the least size keeps the additions from piling up over the steps. They do
        // add up within one: 50, with 10 for walking and 5 for looking, makes a target of 65.
        currentReticleSizeDelta = least;
        if (mainPlayerController is { } body)
        {
            Grow(reticle.addExtraDeltaSizeOnWalking && body.isPlayerMoving(.1f) && body.getRawAxisValues() != default, reticle.deltaSizeOnWalking);
            Grow(reticle.addExtraDeltaSizeOnRunning && body.isPlayerRunning(), reticle.deltaSizeOnRunning);
            Grow(reticle.addExtraDeltaSizeOnAir && !body.isPlayerOnGround(), reticle.extraDeltaSizeOnAir);
        }
        Grow(reticle.addExtraDeltaSizeOnLooking && mainPlayerCamera is { } view && view.isCameraRotating(), reticle.deltaSizeOnLooking);
        // Kept in a variable because shooting counts twice: it raises the target, and it widens
        // the pane directly before the Lerp.
        bool shoots = reticle.addExtraDeltaSizeOnShooting && mainPlayerWeaponsManager is { } weapons && weapons.isCharacterShooting();
        Grow(shoots, reticle.extraDeltaSizeOnShooting);
        // a kick is there at once
        Vector2 size = shoots ? pane.Size + reticle.extraDeltaSizeOnShooting : pane.Size;

        if (grows) lastTimeIncreaseReticleActive = Time.Now;
        else if (useDelayToResetReticleSize && lastTimeIncreaseReticleActive > 0 && Time.Now < lastTimeIncreaseReticleActive + delayToResetReticleSize) return;

        // Goes a share of the way that is left, so it slows down near the target. A step of .02 at
        // speed 5 covers a tenth: from 50 towards 65 it reaches 51.5. The Clamp keeps a high speed
        // from overshooting.
        size = Vector2.Lerp(size, currentReticleSizeDelta, Math.Clamp(Time.PhysicsStep * reticle.reticleScaleSpeed, 0, 1));
        // If the greatest size is below the least on an axis, the least wins, so the bounds can't
        // cross.
        pane.Size = Vector2.Clamp(size, least, Vector2.Max(least, most));
        if (!reticle.addSpreadToWeapon || mainPlayerWeaponsManager is not { } scatters) return;

        // Measured by width alone: between 50 and 100, a pane of 75 is .5 open. Without a range it
        // is 0, which also avoids dividing by zero.
        float open = most.X > least.X ? (pane.Size.X - least.X) / (most.X - least.X) : 0;
        // While something opens the reticle, the spread stays within its bounds, so even a closed
        // one gives the minimum. Once nothing does, it drops to 0 although the pane is still
        // closing.
        scatters.setExternalSpreadMultiplier(grows ? Math.Clamp(reticle.spreadToWeapon * open, reticle.minSpreadToWeapon, reticle.maxSpreadToWeapon) : 0);

        void Grow(bool applies, Vector2 by)
        {
            // Changes the target and grows together, so an addition that applies restarts the
            // delay even if its size is zero.
            if (!applies) return;

            currentReticleSizeDelta += by;
            grows = true;
        }
    }

    /// <summary>Sizes are those of the pane, in units of its canvas.</summary>
    public class dynamicReticleInfo
    {
        public string Name = "";
        public bool reticleEnabled = true;
        public Vector2 reticleMinDeltaSize, reticleMaxDeltaSize;
        /// <summary>The part of the way to its new size that it goes in a second.</summary>
        public float reticleScaleSpeed;

        public bool addExtraDeltaSizeOnWalking, addExtraDeltaSizeOnRunning, addExtraDeltaSizeOnLooking, addExtraDeltaSizeOnShooting, addExtraDeltaSizeOnAir;
        public Vector2 deltaSizeOnWalking, deltaSizeOnRunning, deltaSizeOnLooking, extraDeltaSizeOnShooting, extraDeltaSizeOnAir;

        /// <summary>Shots scatter more while it is open: 1 is the weapon's own spread.</summary>
        public bool addSpreadToWeapon;
        public float spreadToWeapon, minSpreadToWeapon, maxSpreadToWeapon;
        public Pane reticleRectTransform;
    }
}
