/*
 * Turns the upper body of a character towards an aim, on top of whatever its animation does. The
 * physics step works out the wanted bend, seen from the hips, and eases towards it; after each
 * frame that bend is laid over the animated spine and chest, along with the extra rotation of
 * kicks. Switching on or off fades maxBendingAngle, and IKUpperBodyActive stays true until the
 * fade out has ended. Weapon points are pitched in the physics step too, and go on after switching
 * off until they are back at rest.
 */
namespace Qorvel;

/// <summary>Bends a character's spine and chest towards its aim, and pitches the weapon in its hands with them.</summary>
/// <remarks>Angles in degrees. What hangs on the chest, arms and weapon, comes along.</remarks>
public class upperBodyRotationSystem : Behaviour
{
    public playerController playerControllerManager;
    public Transform spineTransform, chestTransform;
    public Transform objectToFollow;
    /// <summary>Pitches with the view, and weapons with it.</summary>
    public Transform weaponRotationPointToFollow;

    /// <summary>Seen from this object.</summary>
    public Vector3 headLookVector = Vector3.Forward, headUpVector = Vector3.Up;
    /// <summary>A smaller angle bends nobody.</summary>
    public float horizontalThresholdAngleDifference = 5, verticalThresholdAngleDifference = 5;
    /// <summary>The share of the remaining angle that the body takes; below 0 it turns away.</summary>
    public float horizontalBendingMultiplier = 1, verticalBendingMultiplier = 1;
    /// <summary>What may be left between body and aim.</summary>
    public float horizontalMaxAngleDifference = 90, verticalMaxAngleDifference = 90;
    /// <summary>Falls to 0 and rises again as the bending is switched off and on.</summary>
    public float maxBendingAngle = 90;
    /// <summary>
    /// Times the frame time, this is the share of the gap closed in each step: 10 at .02 seconds
    /// closes a fifth.
    /// </summary>
    public float horizontalResponsiveness = 10, verticalResponsiveness = 10;
    /// <summary>0 for at once.</summary>
    public float upperBodyRotationSpeed = 5;
    /// <summary>
    /// For the fade of maxBendingAngle when switching; upperBodyRotationSpeed eases the bend
    /// itself.
    /// </summary>
    public float rotationSpeed = 5;
    public bool chestRotationEnabled = true, spineRotationEnabled = true, extraHorizontalRotationEnabled = true;
    public bool horizontalRotationEnabled = true, verticalRotationEnabled = true;

    public bool shakeUpperBodyEnabled = true;
    /// <summary>In the local angles of the chest, what a weapon and its kick turn it about.</summary>
    public Vector3 chestUpVector = Vector3.Forward;

    /// <summary>Weapons look where the view looks, instead of pitching alone.</summary>
    public bool followFullRotationPointDirection;
    /// <summary>
    /// These divide the angles, so 2 halves them, and they count only while
    /// useFollowFullRotationClamp is set.
    /// </summary>
    public Vector3 followFullRotationPointMultipliers = Vector3.One;
    /// <summary>How far up or left, and how far down or right.</summary>
    public bool useFollowFullRotationClamp;
    public Vector2 followFullRotationClampX, followFullRotationClampY, followFullRotationClampZ;
    public bool useSmoothRotationPointValue;
    public float smoothRotationPointValue = .1f;

    [RunTime] public bool IKUpperBodyActive;
    /// <summary>Of the chest, kicks included.</summary>
    [RunTime] public float currentExtraRotation;
    /// <summary>
    /// Takes the place of objectToFollow while usingTemporalObjectToFollow is set.
    /// </summary>
    [RunTime] public Transform temporalObjectToFollow;
    [RunTime] public bool usingTemporalObjectToFollow;
    [RunTime] public bool usingWeaponRotationPoint, usingDualWeapon;
    [RunTime] public Transform currentWeaponRotationPoint, currentRightWeaponRotationPoint, currentLeftWeaponRotationPoint;
    [RunTime] public weaponRotationPointInfo rotationPointInfo, rightRotationPointInfo, leftRotationPointInfo;
    /// <summary>
    /// Multiplies the pitch, so -1 suits a point that turns the other way round.
    /// </summary>
    [RunTime] public int currentRotationDirection = 1, currentRightRotationDirection = 1, currentLeftRotationDirection = 1;

    /// <summary>
    /// Where the body looks and where its up is at rest, seen from the hips as they stood at
    /// creation.
    /// </summary>
    Vector3 referenceLookDir, referenceUpDir;
    float originalAngleDifference, originalHorizontalBendingMultiplier, originalVerticalBendingMultiplier;
    float originalHorizontalMaxAngleDifference, originalVerticalMaxAngleDifference;
    /// <summary>
    /// angleH and angleV are the eased angles aside and down. auxCurrentExtraRotation is where the
    /// extra rotation returns to after a kick.
    /// </summary>
    float angleH, angleV, auxCurrentExtraRotation;
    /// <summary>Of the whole upper body, seen from the hips.</summary>
    Quaternion bend = Quaternion.Identity;
    BentBone spine, chest;
    /// <summary>
    /// switchedOn is the state asked for; IKUpperBodyActive can outlast it during a fade out.
    /// </summary>
    bool isPlayerDead, switchedOn;
    Routine changeExtraRotation;
    // a kick: up to 1 on its way, up to 2 on the way back
    float shaken = 2, shakeAngle, shakeSpeed;

    protected override void OnCreate()
    {
        // Kept before Settle, which sets maxBendingAngle to 0 because nothing is switched on yet.
        originalAngleDifference = maxBendingAngle;
        originalHorizontalMaxAngleDifference = horizontalMaxAngleDifference;
        originalVerticalMaxAngleDifference = verticalMaxAngleDifference;
        (originalHorizontalBendingMultiplier, originalVerticalBendingMultiplier) = (horizontalBendingMultiplier, verticalBendingMultiplier);
        Settle();
        if (spineTransform == null) return;

        var seenFromHips = spineTransform.Parent.Rotation.Inverted * Transform.Rotation;
        (referenceLookDir, referenceUpDir) = (seenFromHips * headLookVector.Normalized, seenFromHips * headUpVector.Normalized);
    }

    /// <summary>
    /// Goes straight to the end of a fade, so none is left half done.
    /// </summary>
    protected override void OnDisable() => Settle();

    protected override void OnPhysicsStep()
    {
        if (IKUpperBodyActive)
        {
            // Only refreshed here, and OnAfterFrame goes by it. The weapon points also stay as
            // they are while the player is dead.
            isPlayerDead = playerControllerManager != null && playerControllerManager.isDead;
            if (isPlayerDead) return;

            BendTowardsAim();
        }
        if (usingWeaponRotationPoint) checkWeaponRotationPoint();
    }

    protected override void OnAfterFrame()
    {
        // Comes first so that the extra rotation added below is this frame's.
        if (shaken < 2) Shake();
        if (!IKUpperBodyActive || isPlayerDead || spineTransform == null || chestTransform == null) return;

        // Both bones go back to their animated pose before being bent, or the bend would add up
        // from frame to frame wherever no animation has overwritten it.
        spine.Restore(spineTransform);
        chest.Restore(chestTransform);
        var hips = spineTransform.Parent.Rotation;
        // Half the bend, changed from the hips' view into a world rotation. The chest hangs on the
        // spine and gets both halves: of a bend of 60 degrees, the spine takes 30 and the chest
        // ends up at 60. With one of the two bones switched off, only 30 are left.
        var half = hips * Quaternion.Slerp(Quaternion.Identity, bend, .5f) * hips.Inverted;
        if (chestRotationEnabled) chestTransform.Rotation = half * chestTransform.Rotation;
        if (spineRotationEnabled) spineTransform.Rotation = half * spineTransform.Rotation;
        if (extraHorizontalRotationEnabled && currentExtraRotation != 0) chestTransform.LocalAngles += chestUpVector * currentExtraRotation;
        // Remembered after the last change to the bones, since Restore recognises an untouched
        // bone by exactly this rotation.
        spine.Bent = spineTransform.LocalRotation;
        chest.Bent = chestTransform.LocalRotation;
    }

    public void enableOrDisableIKUpperBody(bool value)
    {
        // Switching on takes effect at once. Switching off leaves it true, so that the body can
        // straighten while the fade runs, and Settle clears it at the end.
        IKUpperBodyActive |= value;
        checkSetExtraRotationCoroutine(value);
    }

    public void checkSetExtraRotationCoroutine(bool state)
    {
        switchedOn = state;
        // An inactive object gets no fade and takes the final values directly.
        if (SceneObject.ActiveInScene) StartRoutine(ref changeExtraRotation, setExtraRotation(state));
        else Settle();
    }

    public bool isIKUpperBodyActive() => IKUpperBodyActive;
    /// <summary>
    /// Sets the resting value together with the present one, so a later kick returns to it.
    /// </summary>
    public void setCurrentBodyRotation(float newRotation) => currentExtraRotation = auxCurrentExtraRotation = newRotation;

    /// <summary>
    /// Ignored while the upper body is inactive. The way out and the way back take 1 / speedValue
    /// seconds each: a speed of 4 makes a kick of half a second.
    /// </summary>
    public void checkShakeUpperBodyRotationCoroutine(float extraAngleValue, float speedValue)
    {
        if (shakeUpperBodyEnabled && IKUpperBodyActive)
        {
            shaken = 0;
            (shakeAngle, shakeSpeed) = (extraAngleValue, speedValue);
        }
    }

    public void stopShakeUpperBodyRotation() => shaken = 2;

    public void setCurrentWeaponRotationPoint(Transform newRotationPoint, weaponRotationPointInfo newInfo, int newDirection)
    {
        (currentWeaponRotationPoint, rotationPointInfo) = (newRotationPoint, newInfo);
        currentRotationDirection = newDirection;
    }

    public void setCurrentRightWeaponRotationPoint(Transform newRotationPoint, weaponRotationPointInfo newInfo, int newDirection)
    {
        (currentRightWeaponRotationPoint, rightRotationPointInfo) = (newRotationPoint, newInfo);
        currentRightRotationDirection = newDirection;
    }

    public void setCurrentLeftWeaponRotationPoint(Transform newRotationPoint, weaponRotationPointInfo newInfo, int newDirection)
    {
        (currentLeftWeaponRotationPoint, leftRotationPointInfo) = (newRotationPoint, newInfo);
        currentLeftRotationDirection = newDirection;
    }

    /// <summary>
    /// Needs setting again for each use, because checkWeaponRotationPoint clears it once the weapon
    /// is at rest.
    /// </summary>
    public void setUsingWeaponRotationPointState(bool state) => usingWeaponRotationPoint = state;
    public void setUsingDualWeaponState(bool state) => usingDualWeapon = state;
    /// <summary>
    /// Null goes back to objectToFollow.
    /// </summary>
    public void setTemporalObjectToFollow(Transform newObject) => (temporalObjectToFollow, usingTemporalObjectToFollow) = (newObject, newObject != null);

    public void setHorizontalBendingMultiplierValue(float newValue) => horizontalBendingMultiplier = newValue;
    public void setVerticalBendingMultiplierValue(float newValue) => verticalBendingMultiplier = newValue;
    public void setHorizontalMaxAngleDifference(float newValue) => horizontalMaxAngleDifference = newValue;
    public void setVerticalMaxAngleDifference(float newValue) => verticalMaxAngleDifference = newValue;
    /// <summary>
    /// The original values are those found in OnCreate.
    /// </summary>
    public void setOriginalHorizontalBendingMultiplier() => horizontalBendingMultiplier = originalHorizontalBendingMultiplier;
    public void setOriginalVerticalBendingMultiplier() => verticalBendingMultiplier = originalVerticalBendingMultiplier;
    public void setOriginalHorizontalMaxAngleDifference() => horizontalMaxAngleDifference = originalHorizontalMaxAngleDifference;
    public void setOriginalVerticalMaxAngleDifference() => verticalMaxAngleDifference = originalVerticalMaxAngleDifference;

    public void setFollowFullRotationPointDirectionState(bool state) => followFullRotationPointDirection = state;
    public void setUseFollowFullRotationClampState(bool state) => useFollowFullRotationClamp = state;
    public void setExtraHorizontalRotationEnabledState(bool state) => extraHorizontalRotationEnabled = state;
    public void setNewFollowFullRotationClampX(Vector2 newValue) => followFullRotationClampX = newValue;
    public void setNewFollowFullRotationClampY(Vector2 newValue) => followFullRotationClampY = newValue;
    public void setNewFollowFullRotationClampZ(Vector2 newValue) => followFullRotationClampZ = newValue;
    public void setNewChestUpVectorValue(Vector3 newValue) => chestUpVector = newValue;

    void BendTowardsAim()
    {
        var aim = usingTemporalObjectToFollow ? temporalObjectToFollow : objectToFollow;
        // Without an aim the last bend stays as it is.
        if (aim == null || spineTransform == null || chestTransform == null) return;

        // Measured from the chest and seen from the hips, the same view the reference directions
        // are in.
        var goal = spineTransform.Parent.Rotation.Inverted * (aim.Position - chestTransform.Position).Normalized;
        float aside = Vector3.SignedAngle(referenceLookDir.OnPlane(referenceUpDir), goal.OnPlane(referenceUpDir), referenceUpDir);
        // The angle between the goal and its flat part, about the axis to its side: positive when
        // the aim is below the chest.
        float down = Vector3.SignedAngle(goal.OnPlane(referenceUpDir), goal, Vector3.Cross(referenceUpDir, goal));
        float seconds = Time.FrameTime;
        // A direction that is switched off drops to 0 here at once; the easing of bend still
        // smooths it.
        angleH = horizontalRotationEnabled ? Maths.Lerp(angleH, Taken(aside, horizontalThresholdAngleDifference, horizontalBendingMultiplier,
            horizontalMaxAngleDifference), horizontalResponsiveness * seconds) : 0;
        angleV = verticalRotationEnabled ? Maths.Lerp(angleV,
            Taken(down, verticalThresholdAngleDifference, verticalBendingMultiplier, verticalMaxAngleDifference), verticalResponsiveness * seconds) : 0;

        // Read from the right: the look is first pitched about the sideways axis, then turned
        // about up.
        var look = Quaternion.About(referenceUpDir, angleH) * Quaternion.About(Vector3.Cross(referenceUpDir, referenceLookDir), angleV) * referenceLookDir;
        // The rotation that leads from the resting look to the wanted one, so no angle gives no
        // bend.
        var turn = Quaternion.Look(look, referenceUpDir) * Quaternion.Look(referenceLookDir, referenceUpDir).Inverted;
        bend = upperBodyRotationSpeed > 0 ? Quaternion.Blend(bend, turn, upperBodyRotationSpeed * seconds) : turn;
    }

    /// <summary>How much of an angle the body takes.</summary>
    float Taken(float angle, float threshold, float multiplier, float mostLeft)
    {
        // The larger of two demands. With threshold 5, multiplier .2 and 60 degrees at most left,
        // an angle of 120 asks for 23 by the multiplier but 60 by what may be left, so 60 is
        // taken. An angle of 4 gives 0.
        float size = MathF.Abs(angle), taken = MathF.Max(MathF.Max(size - threshold, 0) * MathF.Abs(multiplier), size - mostLeft);
        // The sign follows the angle and is reversed by a negative multiplier. maxBendingAngle has
        // the last word, which is how a fade to 0 straightens the body.
        return Math.Clamp(MathF.CopySign(taken, angle) * (multiplier < 0 ? -1 : 1), -maxBendingAngle, maxBendingAngle);
    }

    void checkWeaponRotationPoint()
    {
        bool aims = IKUpperBodyActive && weaponRotationPointToFollow != null, rests = true;
        // A single weapon without a point doesn't count as resting, so the flag stays up until one
        // is set. With two weapons a missing point does count.
        if (!usingDualWeapon) rests = Pitch(currentWeaponRotationPoint, rotationPointInfo, currentRotationDirection) && currentWeaponRotationPoint != null;
        else
        {
            rests = Pitch(currentRightWeaponRotationPoint, rightRotationPointInfo, currentRightRotationDirection);
            // The &= still pitches the left weapon when the right one isn't at rest yet; a &&
            // would skip it.
            rests &= Pitch(currentLeftWeaponRotationPoint, leftRotationPointInfo, currentLeftRotationDirection);
        }
        if (!aims && rests) usingWeaponRotationPoint = false;

        // whether it is back at rest
        bool Pitch(Transform point, weaponRotationPointInfo info, int direction)
        {
            if (point == null || info == null) return true;

            // The share of the remaining way covered in this step. When not aiming, the point is
            // blended back to no rotation and counts as resting once W passes .999999, about .16
            // degrees away. W may have either sign for the same rotation, hence the absolute
            // value.
            float share = Time.FrameTime * info.rotationPointSpeed;
            if (aims && followFullRotationPointDirection) updateFullRotationPoint(weaponRotationPointToFollow, point, info.rotationPointSpeed);
            else if (aims) point.LocalRotation = Quaternion.Blend(point.LocalRotation, Quaternion.Euler(PitchOf(info) * direction, 0, 0), share);
            else if (MathF.Abs(point.LocalRotation.W) > .999999f) return true;
            else point.LocalRotation = Quaternion.Blend(point.LocalRotation, Quaternion.Identity, share);
            return false;
        }
    }

    float PitchOf(weaponRotationPointInfo info)
    {
        // Angles run from 0 to 360, with up to 180 meaning down and the rest up. The multipliers
        // divide: 30 down with 1.5 gives 20, and 330 is 30 up, which gives -20 with the same
        // multiplier.
        float aimed = weaponRotationPointToFollow.LocalAngles.X;
        if (aimed <= 180) return Held(aimed / info.rotationDownPointAmountMultiplier, info.useRotationDownClamp, info.rotationDownClamp);

        return -Held((360 - aimed) / info.rotationUpPointAmountMultiplier, info.useRotationUpClamp, info.rotationUpClampAmount);

        static float Held(float angle, bool clamped, float most) => clamped ? Math.Clamp(angle, 0, most) : angle;
    }

    void updateFullRotationPoint(Transform source, Transform point, float speed)
    {
        if (source is null || point is null) return;

        // Only the direction of the view is taken, not its roll, and it is seen from the point's
        // parent, or from the world if there is none.
        var angles = ((point.Parent?.Rotation ?? Quaternion.Identity).Inverted * Quaternion.Look(source.Forward)).Angles;
        if (useFollowFullRotationClamp)
            angles = new(Held(angles.X, followFullRotationPointMultipliers.X, followFullRotationClampX),
                Held(angles.Y, followFullRotationPointMultipliers.Y, followFullRotationClampY),
                Held(angles.Z, followFullRotationPointMultipliers.Z, followFullRotationClampZ));
        // The smooth value is a fixed share per step, whatever the weapon's speed: .1 closes a
        // tenth of the gap each time.
        point.LocalRotation = Quaternion.Blend(point.LocalRotation, Quaternion.Euler(angles),
            useSmoothRotationPointValue ? smoothRotationPointValue : Time.FrameTime * speed);

        // Beyond 180 an angle counts as negative and is limited by X, otherwise by Y. With divisor
        // 1, limits of 20 and 40 and direction 1, 330 becomes -20 and 30 stays 30.
        float Held(float angle, float divisor, Vector2 most) => currentRotationDirection *
            (angle > 180 ? -Math.Clamp((360 - angle) / divisor, 0, most.X) : Math.Clamp(angle / divisor, 0, most.Y));
    }

    void Settle()
    {
        // Goes by the state last asked for.
        maxBendingAngle = switchedOn ? originalAngleDifference : 0;
        IKUpperBodyActive &= switchedOn;
    }

    IEnumerator<Wait> setExtraRotation(bool state)
    {
        // Each step starts from the value already reached while the share grows, so the change is
        // quicker than an even one. It lasts about 1 / rotationSpeed seconds, .2 at the default of
        // 5, and Settle then sets the exact end value.
        for (float share = 0; share < 1;)
        {
            share += Time.FrameTime * rotationSpeed;
            maxBendingAngle = Maths.Lerp(maxBendingAngle, state ? originalAngleDifference : 0, share);
            yield return Wait.Frame;
        }
        Settle();
    }

    void Shake()
    {
        shaken += Time.FrameTime * shakeSpeed;
        bool back = shaken > 1;
        // Up to 1 the extra rotation nears the resting value plus shakeAngle, beyond 1 the resting
        // value alone. The share is 1.3 - 1 = .3 when shaken is 1.3. Once 2 is reached,
        // OnAfterFrame stops calling this.
        currentExtraRotation = Maths.Lerp(currentExtraRotation, auxCurrentExtraRotation + (back ? 0 : shakeAngle), back ? shaken - 1 : shaken);
    }

    /// <summary>A bone that nobody may have animated since it was bent: an unseen body's stay as they are.</summary>
    struct BentBone
    {
        public Quaternion Bent;
        /// <summary>
        /// The pose before bending, kept for frames in which no animation writes the bone.
        /// </summary>
        Quaternion animated;

        public void Restore(Transform bone)
        {
            // An unchanged rotation means that nobody has animated the bone since, so the kept
            // pose is put back. Another rotation is a new pose and is kept instead; the first call
            // ends up there too, as Bent is still all zeros and no real rotation.
            if (bone.LocalRotation == Bent) bone.LocalRotation = animated;
            else animated = bone.LocalRotation;
        }
    }
}
