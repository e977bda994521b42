/*
 * Drives the camera effect system through its calls and reads the result from the ScreenEffects
 * part on the same object. The constructor puts three effects into a list, and their order there
 * decides what next and previous reach. A frame runs between the calls and each reading of the
 * picture.
 */
namespace HollowHunt.Tests;

public class CameraEffectTests : SceneTest
{
    /// <summary>
    /// A value of the picture's own, to show at the end that the effects left it alone.
    /// </summary>
    readonly ScreenEffects picture = new() { Vignette = .3f };
    readonly cameraEffectSystem effects;

    public CameraEffectTests()
    {
        pixelCameraEffect blocks = new() { BlockCount = 90 };
        solidCameraEffect tiles = new() { mainTexture = new RenderTexture(16, 16) };
        customCameraEffect grey = new() { mainMaterial = new() { Color = new(.5f, 1, .5f) } };
        grey.mainMaterial.SetFloat("_Saturation", .2f);
        effects = new()
        {
            cameraEffectInfoList =
            [
                new() { Name = "Blocks", mainCameraEffect = blocks }, new() { Name = "Tiles", mainCameraEffect = tiles },
                new() { Name = "Grey", mainCameraEffect = grey },
            ],
        };
        Add(new("Eye") { new Camera(), picture, effects, blocks, tiles, grey });
    }

    [Fact]
    public void Effects_follow_each_other_round_and_leave_the_picture_as_it_was()
    {
        RunFrame();
        Assert.Equal((0, 1f), (picture.Blocks, picture.Saturation));
        effects.setCameraEffectByName("Blocks");
        RunFrame();
        Assert.Equal(90, picture.Blocks);
        effects.inputSetPreviousCameraEffect();
        RunFrame();
        // Previous from Blocks, the first, wraps round to Grey, the last, and takes the 90 blocks
        // away again.
        Assert.Equal((0, .2f, .5f), (picture.Blocks, picture.Saturation, picture.Tint.R));
        effects.inputSetNextCameraEffect();
        effects.inputSetNextCameraEffect();
        RunFrame();
        // Two steps on from Grey wrap past Blocks to Tiles, with the saturation back at 1.
        Assert.Equal((80, 1f), (picture.Blocks, picture.Saturation));
        effects.enableOrDisableCameraEffectActive();
        RunFrame();
        Assert.Equal((0, 1f, .3f), (picture.Blocks, picture.Tint.R, picture.Vignette));
    }

    [Fact]
    public void What_may_not_change_stays_as_it_began()
    {
        (effects.startWithCameraEffectActive, effects.cameraEffectChangeDisabled) = (true, true);
        RunFrame();
        effects.setCameraEffectByName("Grey");
        effects.inputEnableOrDisableCameraEffectActive();
        effects.inputSetNextCameraEffect();
        RunFrame();
        // Blocks, the first in the list, still shows: the name, the switch and the step were all
        // refused.
        Assert.Equal((90, 1f), (picture.Blocks, picture.Saturation));
    }
}
