using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Time rests while one's eye flies off for a picture; an album keeps them all, those of the telephone too.</summary>
sealed class Photography : Capability
{
    public static readonly SceneRecipe Recipe = new("Photography", () => Yard.Build(new Photography(), new SlowMotion(), new Guide()));

    public const string Take = "Take a picture", Look = "Another look", Leave = "Fly off for a picture, or come back";

    const string Up = "Fly up", Down = "Fly down", Hurry = "Hurry it", TiltLeft = "Tilt it left", TiltRight = "Tilt it right", ZoomIn = "Zoom in",
        ZoomOut = "Zoom out", OpenAlbum = "Open the album";

    /// <summary>What the view finder tells of.</summary>
    static readonly (string, string[])[] keys =
    [
        ("fly", KeyNames.Ways), ("up, down", [Up, Down]), ("fast", [Hurry]), ("tilt", [TiltLeft, TiltRight]), ("nearer, farther", [ZoomIn, ZoomOut]),
        ("another look", [Look]), ("take it", [Take]), ("album", [OpenAlbum]),
    ];

    public override string Name => "Photography";
    public override string Hint => "Have a picture taken, and it will hang here";

    public override While During => While.Anywhere | While.TakingPictures;

    public override KeyAction[] Keys =>
    [
        new(Leave, KeyCode.F9)
        {
            During = While.OnHisOwn | While.InVehicle | While.Passenger | While.Playing | While.TakingPictures,
            Pressed = c => new() { c.mainPhotoModeSystem.inputEnableOrDisablePhotoMode }
        },
        new("Your pictures", KeyCode.Equals) { During = While.Playing | While.Pages, Pressed = c => new() { c.SceneObject.Get<Album>().OpenOrClose } },
        new(OpenAlbum, KeyCode.Tab, joystickButtons.Y) { Pressed = c => new() { c.SceneObject.Get<Album>().OpenOrClose } },
        new(Take, KeyCode.Mouse0, joystickButtons.RightTrigger) { Pressed = c => new() { c.mainPhotoModeSystem.inputTakePhoto } },
        new(Look, KeyCode.R, joystickButtons.RightBumper) { Pressed = c => new() { c.SceneObject.Get<cameraEffectSystem>().inputSetNextCameraEffect } },
        new(Up, KeyCode.Space, joystickButtons.A) { Held = c => new() { c.mainPhotoModeSystem.inputMoveCameraUp } },
        new(Down, KeyCode.C, joystickButtons.X) { Held = c => new() { c.mainPhotoModeSystem.inputMoveCameraDown } },
        new(Hurry, KeyCode.LeftShift, joystickButtons.LeftStickClick)
        {
            Pressed = c => new() { { c.mainPhotoModeSystem.inputSetTurboMode, true } },
            Released = c => new() { { c.mainPhotoModeSystem.inputSetTurboMode, false } }
        },
        new(TiltLeft, KeyCode.Q, joystickButtons.LeftDPadX) { Held = c => new() { c.mainPhotoModeSystem.inputRotateCameraToLeft } },
        new(TiltRight, KeyCode.E, joystickButtons.RightDPadX) { Held = c => new() { c.mainPhotoModeSystem.inputRotategCameraToRight } },
        new(ZoomIn, KeyCode.X, joystickButtons.TopDPadY)
        {
            Pressed = c => new() { Lens(c).decreaseFOV }, WheelAway = c => new() { Lens(c).decreaseFOV }
        },
        new(ZoomOut, KeyCode.Z, joystickButtons.BottomDPadY)
        {
            Pressed = c => new() { Lens(c).increaseFov }, WheelNear = c => new() { Lens(c).increaseFov }
        },
    ];

    static setCameraFOVValue Lens(playerComponentsManager character) => character.SceneObject.Get<setCameraFOVValue>();

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var pictures = Album.Of(character);
        photoModeSystem photo = new()
        {
            rotationSpeed = 1.3f, smoothCameraRotationSpeedVertical = 18, smoothCameraRotationSpeedHorizontal = 18, clampTiltX = new(88, 88),
            movementSpeed = 2.4f, turboSpeedMultiplier = 3, clampCameraDistance = true, maxCameraRadius = 14, setCustomTimeScale = true, customTimeScale = 0,
            solidLayers = GameLayers.Ground, longestReturn = .5f, sidesRotationSpeed = .8f,
        };
        character.Add(photo);
        ViewFinder finder = new() { photo = photo, pictures = pictures, pause = character.mainPauseManager, rig = character.mainPlayerCamera };
        finder.filters = Filters.Make(character.SceneObject, character.mainPlayerCamera.mainCamera);
        finder.lens = character.Add(new setCameraFOVValue
        {
            mainCamera = character.mainPlayerCamera.mainCamera, cameraFOVChangeEnabled = false, changeFOVAmount = 4, FOVClampValue = new(10, 94)
        });
        photo.eventOnPhotoModeActive.Add(finder.Open);
        photo.eventOnPhotoModeDeactive.Add(finder.Close);
        photo.eventOnTakePhoto.Add(finder.Take);
        var tells = character.Add(new remoteEventOnCameraCaptureSystem
        {
            layermaskToUse = 1 << GameLayers.Hunters | GameLayers.Ground, useCapsuleRaycast = true, capsuleCastRadius = 1.2f,
            cameraTransform = character.mainPlayerCamera.mainCamera.Transform,
        });
        photo.eventOnTakePhoto.Add(tells.checkCapture);
        player.Add(finder.Make(keys));
        player.Add(Album.Make(character, pictures));
    }

    public override Corner Corner => new(13, 11, Atelier.Build);

    public override void BuildElsewhere(Site avenue, float length, IReadOnlyDictionary<string, Site> corners) => Atelier.Lookout(avenue, length, corners[Name]);
}
