namespace HollowHunt;

/// <summary>Whoever sits in something that sinks is told in time, and feels it when the water closes over him.</summary>
/// <remarks>What he has to breathe is another matter: <see cref="SwimmersTrace"/> asks where his head is, whatever he sits in.</remarks>
public class GoingDown : Behaviour
{
    const float Told = 3.5f;

    internal static void Give(playerComponentsManager character)
    {
        GoingDown own = new();
        character.Add(own);
        character.Add(new vehiclePassengerUnderwater
        {
            mainCameraTransform = character.mainPlayerCamera.mainCamera.Transform, useEventsOnUnderwaterStateChange = true,
            eventOnStartUnderWater = { own.Warn },
            eventOnCameraUnderWaterStart = { { own.Close, true } }, eventOnCameraUnderWaterEnd = { { own.Close, false } },
        });
    }

    public void Warn()
    {
        Get<usingDevicesSystem>()?.checkShowObjectMessage("It's going down. Get out!", Told);
        Sounds.PlayAt(Waters.Surfacing, Transform.Position, 1, .6f, 3, 30);
    }

    /// <summary>Over his eyes, or once more not.</summary>
    public void Close(bool state)
    {
        Sounds.PlayAt(state ? Waters.Plunge : Waters.Surfacing, Transform.Position, .7f, .7f, 3, 30);
        if (state) Sprays.Bubbles.Throw(60, Transform.Position + Vector3.Up * .8f, Quaternion.Look(Vector3.Up));
    }
}
