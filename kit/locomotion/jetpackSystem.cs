namespace Qorvel;

/// <summary>Rises with a jetpack, as long as it has fuel.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class jetpackSystem : externalControllerBehavior
{
    public bool jetpackEnabled;
    public float jetpackForce;
    public float jetpackAirSpeed, jetpackAirControl;
    public bool turboEnabled = true;
    public float jetpackTurboHorizontalSpeed = 5, jetpackTurboVerticalSpeed = 5;
    public bool useForceMode;
    public ForceMode forceMode;
    public bool disableJetpackMeshWhenNotEquipped = true;
    public float jetpackHorizontalSpeedOnAimMultiplier = .5f;
    public float jetpackVerticalSpeedOnAimMultiplier = .5f;
    public string shakeCameraStateName = "Use Jetpack Turbo";
    public bool usedByAI;
    public float jetpackFuelAmount, jetpackFuelRate;
    public float regenerativeSpeed;
    public float timeToRegenerate;
    public bool useJetpackAnimation = true;
    public string jetpackModeName = "Jetpack Mode";
    public int regularAirID = -1;
    public int jetpackID = 2;
    public bool useIKJetpack;
    public string animationName = "";
    public List<Particles> thrustsParticles = [];

    public EventList eventOnStartUsingJetpack = new(), eventOnStopUsingJetpack = new(), eventOnStateEnabled = new(), eventOnStateDisabled = new();
    public SceneObject jetpack, jetpackHUDInfo;
    public Slider jetpackSlider;
    public Label fuelAmountText;

    [RunTime] public bool jetPackEquiped, usingJetpack, turboActive;

    public void enableOrDisableJetpack(bool state) { }
    public void startOrStopJetpack(bool state) { }
    public void inputStartOrStopJetpack(bool state) { }
    public void inputChangeTurboState(bool state) { }
    /// <returns>What is missing to a full tank.</returns>
    public float getJetpackFuelAmountToPick() => 0;
    public void getJetpackFuel(float amount) { }
}
