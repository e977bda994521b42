namespace HollowHunt;

/// <summary>On a telescopic sight: whoever aims with the gun that it is on looks through it.</summary>
public class Telescope : Behaviour
{
    /// <summary>Metres before the eye that it leaves out then: the gun and both arms.</summary>
    const float LeavesOut = .85f;

    public const string Camera = "Through a Telescope";

    public IKWeaponSystem weapon;

    simpleSniperSightSystem sight;
    float near;

    /// <summary>Gives a player the eye for it; what he sees around the picture belongs among his parts.</summary>
    public static SceneObject Give(playerComponentsManager character)
    {
        SceneObject round = new("Round picture")
        {
            Pane.Fill(), new Image { Texture = tube.Value, TakesPointer = false },
            Line(1.2f, 2000), Line(2000, 1.2f),
        };
        round.Active = false;
        simpleSniperSightSystem sight = new()
        {
            sniperCameraFBAStateName = Camera, sniperCameraFBACrouchStateName = Camera, sniperCameraThirdPersonStateName = Camera,
            sniperCameraThirdPersonCrouchStateName = Camera, sniperCameraFirstPersonStateName = Camera,
            newCameraFovValueFirstPerson = 11, newCameraFovValueThirdPerson = 11, sniperSightPanelGameObject = round,
            mainPlayerCamera = character.mainPlayerCamera, mainPlayerController = character.mainPlayerController,
            mainPlayerWeaponsManager = character.mainPlayerWeaponsManager,
        };
        character.SceneObject.Add(sight);
        return new("Telescope") { new Canvas { Order = -2 }, round };

        static SceneObject Line(float wide, float high) =>
            new("Hair") { Pane.At(Align.Center, wide, high), new Image { Color = Color.Black.WithAlpha(.8f), TakesPointer = false } };
    }

    /// <summary>Black around a disc as high as the picture, which is 16 by 9.</summary>
    static readonly Lazy<Texture> tube = new(static () =>
    {
        const int wide = 640, high = 360;
        Picture picture = new(wide, high);
        for (int row = 0; row < high; row++)
            for (int column = 0; column < wide; column++)
            {
                float far = new Vector2(column + .5f - wide / 2f, row + .5f - high / 2f).Length() / (high / 2f);
                picture[column, row] = Color.Black.WithAlpha(Maths.SmoothStep((far - .9f) / .07f));
            }
        return new(picture) { Name = "Telescope" };
    });

    protected override void OnFrame()
    {
        var weapons = weapon.weaponsManager;
        sight ??= weapons.Get<simpleSniperSightSystem>();
        if (sight == null) return;

        bool looks = weapons is { aimingInThirdPerson: true, aimModeInputPressed: true, usingDualWeapon: false } && weapons.currentIKWeapon == weapon
            && !weapon.surfaceDetected && !weapon.aimingWeaponInProcess;
        if (looks != sight.sniperSightActive) Look(looks);
    }

    protected override void OnDisable()
    {
        if (sight is { sniperSightActive: true }) Look(false);
    }

    void Look(bool state)
    {
        sight.enableOrDisableSniperSight(state);
        if (sight.sniperSightActive != state) return;

        var eye = sight.mainPlayerCamera.mainCamera;
        if (state) near = eye.Near;
        eye.Near = state ? LeavesOut : near;
    }
}
