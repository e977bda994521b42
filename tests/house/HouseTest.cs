/*
 * Gives the tests of the house a visitor and the means to steer him. Visit builds the rooms and
 * sets the visitor, so it must come before the other helpers, which work on him and his camera.
 * Walk and Look turn the view step by step through TurnTo, and Use looks at a device before it
 * presses the key.
 */
namespace HollowHunt.Tests;

/// <summary>A visitor walks through the house by himself, and uses what he finds with the player's own keys.</summary>
public abstract class HouseTest : SceneTest
{
    protected playerController visitor;

    protected playerComponentsManager Hub => visitor.Get<playerComponentsManager>();

    /// <param name="rooms">All when there are none.</param>
    protected void Visit(params HouseRoom[] rooms)
    {
        foreach (var part in House.Place(rooms)) Add(part);
        Add(Controls.Manager(House.Skills));
        Add(new("Players") { new playerCharactersManager { searchPlayersAtStart = true } });
        visitor = Enter(new(0, 0, 5));
        Run(.8f);
    }

    /// <summary>
    /// Hands back the controller it gave to the template, so a test can bring in a second player
    /// beside the visitor.
    /// </summary>
    protected static playerController Enter(Vector3 place)
    {
        playerController who = new();
        var all = PlayerTemplate.Make(who, capabilities: House.Skills);
        all.Transform.LocalPosition = place;
        Add(all);
        return who;
    }

    /// <summary>Straight from one place to the next; fails when something holds him up.</summary>
    protected void Walk(params Vector3[] way)
    {
        foreach (var place in way)
        {
            float left = 0;
            // Distance is measured on the level, so stairs and thresholds don't keep him from
            // arriving.
            for (int frames = 0; (left = Way(place).Length()) > .2f; frames++)
            {
                Assert.True(frames < 900, $"{left} m before {place} at {visitor.Transform.Position}");
                TurnTo(place, 7);
                // He slows to half in the last metre, or he might run past the .2 that counts as
                // there.
                visitor.playerInput.overrideInputValues(0, left > 1 ? 1 : .5f, true);
                RunFrame();
            }
            // Ends the override, or he would go on under the test's input.
            visitor.playerInput.overrideInputValues(0, 0, false);
        }
        Run(.3f);
    }

    protected void Look(Vector3 at)
    {
        // Sixty turns of up to 12 degrees are more than a full circle, so he ends up facing it
        // from any side.
        for (int i = 0; i < 60; i++)
        {
            TurnTo(at, 12);
            RunFrame();
        }
    }

    /// <summary>Looks at a device and presses the button.</summary>
    protected void Use(SceneObject device)
    {
        Look(device.Transform.Position);
        var found = visitor.Get<usingDevicesSystem>().objectToUse;
        Assert.True(found == device, $"{device.Name} isn't in reach, but {found?.Name ?? "nothing"}");
        Tap(KeyCode.E);
    }

    Vector3 Way(Vector3 to) => (to - visitor.Transform.Position).WithY(0);

    void TurnTo(Vector3 place, float mostDegrees)
    {
        var eyes = Hub.mainPlayerCamera;
        float turn = Vector3.SignedAngle(eyes.playerCameraTransform.Forward.OnPlane(Vector3.Up), Way(place), Vector3.Up);
        // The turn is limited in each call: 90 degrees at 7 a frame take 13 frames. Looking up or
        // down is left alone.
        eyes.setLookAngleValue(new(Math.Clamp(turn, -mostDegrees, mostDegrees), 0));
    }
}
