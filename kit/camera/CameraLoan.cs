namespace Qorvel;

/// <summary>A camera in other hands. Whoever moves it takes it here and gives it back here, however it ends.</summary>
/// <remarks>
/// It goes back to whom it belongs and into the view that he has by then: he may have died, or got into a car. Whoever took it
/// from the borrower meanwhile, as a car does, keeps it. A borrower asks in each frame whether the loan <see cref="Holds"/>.
/// </remarks>
public sealed class CameraLoan
{
    readonly playerCamera rig;
    readonly Transform home;
    readonly Vector3 place;
    readonly bool drove;
    Transform hangs;

    public Transform Eye { get; }

    /// <param name="rig">Null for a camera that is nobody's.</param>
    /// <param name="place">Where it stands at home, if not where it is now.</param>
    public CameraLoan(Transform eye, playerCamera rig, Vector3? place = null)
    {
        Eye = eye;
        this.rig = rig;
        home = eye.Parent;
        hangs = eye.Parent;
        this.place = place ?? eye.LocalPosition;
        drove = Owner is { driving: true };
    }

    /// <summary>Nobody else has taken it, and its owner is as he was.</summary>
    public bool Holds => IsOurs && IsAsItWas && (rig is null || Owner is { isDead: false, SceneObject.ActiveInScene: true });

    /// <summary>How far it is from home.</summary>
    public float Distance => IsOurs && Home is { } there ? Vector3.Distance(Eye.Position, there.ToWorldPoint(place)) : 0;

    playerController Owner => rig == null ? null : rig.playerControllerManager;
    bool IsOurs => Eye != null && Eye.Parent == hangs;
    bool IsOrphan => rig is not null && rig == null;
    bool IsAsItWas => rig is null || Owner is { } who && who.driving == drove;
    /// <summary>A car takes his camera along, but nothing else of his.</summary>
    bool BelongsAtOldHome => rig == null || Eye != rig.getMainCamera()?.Transform || home != null && home.SceneObject.ActiveInScene && IsAsItWas;
    Transform Home => BelongsAtOldHome ? home : rig.HomeOfCamera;

    /// <summary>Leaves it where it is in the world.</summary>
    public void Hang(Transform under)
    {
        if (!IsOurs) return;

        Eye.SetParent(under);
        hangs = under;
    }

    /// <summary>At once. Whoever is at home by now is left alone.</summary>
    public void GiveBack()
    {
        if (!IsOurs) return;

        // the eyes of somebody who is gone would go on seeing
        if (IsOrphan)
        {
            Eye.SceneObject.Destroy();
            return;
        }

        bool toOldPlace = BelongsAtOldHome;
        Hang(Home);
        Eye.SetLocalPose(toOldPlace ? place : Vector3.Zero, Quaternion.Identity);
    }

    /// <summary>In so many seconds; at once without any.</summary>
    /// <param name="isReal">They pass while the game stands still.</param>
    public IEnumerator<Wait> BringBack(float seconds, bool isReal = false)
    {
        if (!IsOrphan) Hang(Home);
        if (IsOurs && !IsOrphan && float.IsFinite(seconds))
        {
            var (from, turn) = (Eye.LocalPosition, Eye.LocalRotation);
            for (float passed = 0; passed < seconds && Holds; passed += isReal ? Time.RealFrameTime : Time.FrameTime)
            {
                float share = Maths.SmoothStep(passed / seconds);
                Eye.SetLocalPose(Vector3.Lerp(from, place, share), Quaternion.Slerp(turn, Quaternion.Identity, share));
                yield return Wait.Frame;
            }
        }
        GiveBack();
    }
}
