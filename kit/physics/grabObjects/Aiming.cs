namespace Qorvel;

/// <summary>How the body aims while a throw is charged, and what is seen of the power that holds things.</summary>
public partial class grabObjects
{
    public float headTrackBodyWeightOnAim = 1;
    public string customAimReticleName = "Reticle 1";

    public bool useLoadThrowParticles, useGrabbedParticles;
    /// <summary>Shown while something is held and while a throw is charged, made at a throw, and drawn from the thing to the hand.</summary>
    public SceneObject[] particles = [];
    /// <summary>Where the power comes from.</summary>
    public Transform grabZoneTransform;

    [RunTime] public bool checkBodyAimStateActive;

    SceneObject smoke;

    public void checkBodyAimState(bool state)
    {
        if (usedByAI || state == checkBodyAimStateActive) return;
        if (mainHeadTrack == null) mainHeadTrack = Qorvel_Utils.getCharacterHeadTrack(SceneObject);
        if (mainHeadTrack == null) return;

        checkBodyAimStateActive = state;
        mainHeadTrack.AimWithBody(state, headTrackBodyWeightOnAim, customAimReticleName);
    }

    SceneObject Effect(int index) => index < particles.Length ? particles[index] : null;

    void ShowPower()
    {
        if (!useGrabbedParticles) return;

        Effect(0)?.Active = true;
        if (Effect(3) == null) return;

        smoke = Effect(3).Clone(objectHeld.Transform.Position, objectHeld.Transform.Rotation, objectHeld.Transform);
        smoke.Active = true;
    }

    void PointSmoke()
    {
        if (smoke == null || grabZoneTransform == null) return;

        var way = grabZoneTransform.Position - smoke.Transform.Position;
        smoke.Transform.Rotation = Quaternion.Look(way);
        if (smoke.GetBelow<Particles>() is { } drawn) drawn.Speed = way.Length() / 2;
    }

    void ShowCharge()
    {
        if (useLoadThrowParticles) Effect(1)?.Active = true;
        setPowerSliderState(true);
    }

    void ShowLaunch()
    {
        if (!useLoadThrowParticles || Effect(2) == null || grabZoneTransform == null) return;

        Effect(2).Clone(grabZoneTransform.Position, mainCameraTransform.Rotation).Active = true;
    }

    void HidePower()
    {
        Effect(0)?.Active = false;
        Effect(1)?.Active = false;
        if (smoke != null) smoke.Destroy();
        smoke = null;
    }
}
