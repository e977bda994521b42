/*
 * Gives a player small glints for things that can be picked up, by building a hidden icon and a
 * full-size panel and passing both to a playerPickupIconManager on the character's object. Without
 * a pickUpManager below the player, nothing is made.
 */
namespace HollowHunt;

/// <summary>What lies at the end of a way glints as soon as it is in sight.</summary>
static class KeenEye
{
    const float Far = 16;

    public static void Give(SceneObject player)
    {
        if (player.GetBelow<pickUpManager>() is not { } things) return;

        var character = player.GetBelow<playerController>();
        // Used twice: drawn inside the glint and named as its pickupIconImage, so both mean the
        // same image.
        Image spark = new() { Color = new(1, .82f, .45f, .9f), TakesPointer = false };
        // Only the inner square is turned by 45 degrees, into a diamond; the glint itself stays
        // upright.
        SceneObject glint = new("Glint")
        {
            Pane.At(Align.Center, 0, 0), new pickUpIcon { pickUpElementInfo = { pickupIconImage = spark } },
            new SceneObject("Drawn") { Angles = new(0, 0, 45), Parts = [Pane.At(Align.Center, 11, 11), spark] }
        }, panel = new("Things in sight") { Pane.Fill(0, 0, 0, 0) };
        glint.Active = false;
        player.Add(new SceneObject("Glints") { new Canvas { Order = -2 }, panel, glint });
        character.SceneObject.Add(new playerPickupIconManager
        {
            mainPickupManager = things, pickUpIconObject = glint, pickupObjectIconParent = panel.Transform, maxDistanceIconEnabled = Far,
            layer = GameLayers.Ground, layerForFirstPerson = GameLayers.Ground, layerForFBA = GameLayers.Ground,
            playerControllerManager = character, mainPlayerCamera = player.GetBelow<playerCamera>()
        });
    }
}
