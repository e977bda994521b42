namespace Qorvel;

/// <summary>What the character stands on and rides on.</summary>
public partial class gravitySystem
{
    public string tagForCircumnavigate = "sphere";
    public string tagForMovingObjects = "moving";
    /// <summary>Also rides on moving objects while its gravity is the regular one.</summary>
    public bool checkSurfaceBelowOnRegularState;
    /// <summary>For so long a character that leaves the ground still goes along with what it rode on.</summary>
    public float timeToSetNullParentOnAir = .5f;

    /// <summary>It walks round things, not only on them.</summary>
    [RunTime] public bool circumnavigableSurfaceFound;
    /// <summary>Even while its gravity is the regular one.</summary>
    [RunTime] public bool circumnavigateCurrentSurfaceActive;
    [RunTime] public Transform currentSurfaceBelowPlayer;
    /// <summary>What the character rides on.</summary>
    [RunTime] public SceneObject fatherDetected;
    [RunTime] public bool recalculatingSurface;

    Transform previousSurfaceBelowPlayer;
    float lastTimeParentFound;

    public bool isCurcumnavigating() => circumnavigableSurfaceFound;
    public Transform getCurrentSurfaceBelowPlayer() => currentSurfaceBelowPlayer;

    public void setCircumnavigateSurfaceState(bool state)
    {
        circumnavigateCurrentSurfaceActive = state;
        if (state) return;

        circumnavigableSurfaceFound = recalculatingSurface = false;
        removeParent();
    }

    /// <summary>Hangs the character and its camera on something, or on nothing.</summary>
    public void setNewParent(Transform newParent)
    {
        Transform.SetParent(newParent);
        CameraRig.SetParent(newParent);
    }

    /// <summary>Hangs them on what they ride on, else beside the character's other parts.</summary>
    public void setCorrectParent() => setNewParent(Carrier);
    public void setFatherDetectedAsParent() => setNewParent(fatherDetected?.Transform);
    public void setExternalGravityCenterAsParent() => setNewParent(externalGravityCenter);
    public void setNullParent() => setNewParent(null);

    /// <summary>Rides on an object from now on.</summary>
    public void addParent(SceneObject newParent)
    {
        if (newParent is null) return;

        var carrier = newParent.Get<parentAssignedSystem>()?.getAssignedParent() ?? newParent;
        lastTimeParentFound = Time.Now;
        if (carrier == fatherDetected) return;

        removeParent();
        fatherDetected = carrier;
        (carrier.Get<Ridden>() ?? carrier.Add<Ridden>()).By.Add(this);
        HangOnCarrier();
    }

    public void removeParent()
    {
        if (fatherDetected is null) return;

        fatherDetected.Get<Ridden>()?.By.Remove(this);
        fatherDetected = null;
        HangOnCarrier();
    }

    /// <summary>Null for a character that stands in the scene by itself.</summary>
    Transform Carrier
    {
        get
        {
            var above = (fatherDetected != null ? fatherDetected : playerControllerManager?.getPlayerManagersParentGameObject())?.Transform;
            return above == externalGravityCenter ? null : above;
        }
    }

    void HangOnCarrier()
    {
        if (rotating && Transform.Parent == externalGravityCenter) externalGravityCenter.SetParent(Carrier);
        else setCorrectParent();
    }

    /// <summary>What moves as a body turns nobody who has a body himself; whatever else moves takes along all that hangs on it.</summary>
    void TurnWithBody()
    {
        if (rotating || fatherDetected.Get<Body>() is not { IsKinematic: true } carrier || carrier.AngularVelocity is var spin && spin == Vector3.Zero) return;

        Transform.Turn(spin.Normalized, spin.Length() * Maths.Degrees * Time.FrameTime);
    }

    /// <summary>Whether the ground decides what is up.</summary>
    bool FollowsGround =>
        WalksAnywhere != null || gravityPowerActive || circumnavigateCurrentSurfaceActive || zeroGravityModeOn && checkCircumnavigateSurfaceOnZeroGravity;

    bool IsFollowed(Transform surface) =>
        WalksAnywhere != null || surface.SceneObject.Tag == tagForCircumnavigate || canCircumnavigateObject(surface);

    /// <summary>Rides on what moves below the feet, and gets off on other ground or after a while in the air.</summary>
    void FollowMovingGround()
    {
        bool follows = FollowsGround && !powerActivated;
        bool rides = follows
            || !gravityPowerActive && checkSurfaceBelowOnRegularState && !zeroGravityModeOn && !playerControllerManager.playerSetAsChildOfParent;
        currentSurfaceBelowPlayer = rides ? playerControllerManager.currentSurfaceBelowPlayer : null;
        if (currentSurfaceBelowPlayer == null)
        {
            previousSurfaceBelowPlayer = null;
            if (rotating) circumnavigableSurfaceFound = false;
            if (!follows && fatherDetected != null && Time.Now > lastTimeParentFound + timeToSetNullParentOnAir) removeParent();
            return;
        }

        if (fatherDetected != null) lastTimeParentFound = Time.Now;
        if (follows)
        {
            circumnavigableSurfaceFound = IsFollowed(currentSurfaceBelowPlayer);
            if (!circumnavigableSurfaceFound && LooksAhead && FindAhead(out var ahead))
            {
                currentSurfaceBelowPlayer = ahead.Transform;
                circumnavigableSurfaceFound = true;
            }
        }
        if (currentSurfaceBelowPlayer != previousSurfaceBelowPlayer)
        {
            previousSurfaceBelowPlayer = currentSurfaceBelowPlayer;
            if (currentSurfaceBelowPlayer.SceneObject.Tag == tagForMovingObjects) addParent(currentSurfaceBelowPlayer.SceneObject);
            else if (fatherDetected != null && !currentSurfaceBelowPlayer.IsBelow(fatherDetected.Transform)) removeParent();
        }
        if (!follows) return;

        recalculatingSurface = circumnavigableSurfaceFound || fatherDetected != null;
        // back on the ground that everybody walks on
        if (!recalculatingSurface && onGround && !rotating && isUsingRegularGravity()) gravityPowerActive = false;
    }

    /// <summary>Lets its riders go before it goes itself.</summary>
    sealed class Ridden : Behaviour
    {
        public readonly List<gravitySystem> By = [];

        protected override void OnDisable()
        {
            foreach (var rider in By.ToArray())
                if (rider != null) rider.removeParent();
        }
    }
}
