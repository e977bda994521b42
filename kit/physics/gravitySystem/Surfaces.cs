namespace Qorvel;

/// <summary>Following surfaces that bend or move below the character.</summary>
public partial class gravitySystem
{
    public string tagForMovingObjects = "moving";
    /// <summary>Also rides on moving objects while its gravity is the regular one.</summary>
    public bool checkSurfaceBelowOnRegularState;
    /// <summary>For so long a character that leaves the ground still goes along with what it rode on.</summary>
    public float timeToSetNullParentOnAir = .5f;

    [RunTime] public bool circumnavigableSurfaceFound;
    [RunTime] public Transform currentSurfaceBelowPlayer;
    /// <summary>What the character rides on.</summary>
    [RunTime] public SceneObject fatherDetected;
    [RunTime] public bool recalculatingSurface;

    Transform previousSurfaceBelowPlayer;
    float lastTimeParentFound;

    public bool isCurcumnavigating() => circumnavigableSurfaceFound;

    /// <summary>Hangs the character and its camera on something, or on nothing.</summary>
    public void setNewParent(Transform newParent)
    {
        Transform.SetParent(newParent);
        CameraRig.SetParent(newParent);
    }

    /// <summary>Hangs them on what they ride on, else beside the character's other parts.</summary>
    public void setCorrectParent() => setNewParent((fatherDetected != null ? fatherDetected : playerControllerManager.getPlayerManagersParentGameObject())?.Transform);

    /// <summary>Rides on an object from now on.</summary>
    public void addParent(SceneObject newParent)
    {
        fatherDetected = newParent.Get<parentAssignedSystem>()?.getAssignedParent() ?? newParent;
        lastTimeParentFound = Time.Now;
        if (rotating) externalGravityCenter.SetParent(fatherDetected.Transform);
        else setCorrectParent();
    }

    public void removeParent()
    {
        if (fatherDetected == null) return;

        fatherDetected = null;
        if (rotating) setNewParent(externalGravityCenter);
        else setCorrectParent();
    }

    public Transform getCurrentSurfaceBelowPlayer() => currentSurfaceBelowPlayer;

    /// <summary>Rides on what moves below the feet, and gets off on other ground or after a while in the air.</summary>
    void FollowMovingGround()
    {
        bool follows = gravityPowerActive ? !powerActivated : checkSurfaceBelowOnRegularState && !zeroGravityModeOn && !playerControllerManager.playerSetAsChildOfParent;
        currentSurfaceBelowPlayer = follows ? playerControllerManager.currentSurfaceBelowPlayer : null;
        if (currentSurfaceBelowPlayer == null)
        {
            previousSurfaceBelowPlayer = null;
            if (follows && fatherDetected != null && Time.Now > lastTimeParentFound + timeToSetNullParentOnAir) removeParent();
            return;
        }
        if (fatherDetected != null) lastTimeParentFound = Time.Now;
        if (currentSurfaceBelowPlayer == previousSurfaceBelowPlayer) return;

        previousSurfaceBelowPlayer = currentSurfaceBelowPlayer;
        if (currentSurfaceBelowPlayer.SceneObject.Tag == tagForMovingObjects) addParent(currentSurfaceBelowPlayer.SceneObject);
        else if (fatherDetected != null && !currentSurfaceBelowPlayer.IsBelow(fatherDetected.Transform)) removeParent();
    }
}
