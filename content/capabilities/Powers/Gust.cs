/*
 * Builds the gust power and what is seen and heard of it. The function given to Power runs with a
 * character and the power: it hangs a point before the character, sets up the push round that
 * point and adds a Blower. One use of the power then calls Blow, which throws motes and plays the
 * sound, and activatePower, which does the pushing.
 */
namespace HollowHunt;

/// <summary>A hand of air pushes whatever stands before him to where he looks.</summary>
static class Gust
{
    /// <summary>Metres from him to its middle, and around that.</summary>
    const float Ahead = 3, Wide = 2.6f;

    public static readonly Power Power = new("Gust", new Sigil().Line((-.75f, .35f), (.3f, .35f)).Arc(.3f, .55f, .2f, -90, 150).Line((-.75f, 0), (.55f, 0))
        .Line((-.75f, -.35f), (.2f, -.35f))
        .Arc(.2f, -.55f, .2f, -150, 90), static (character, power) =>
    {
        var view = character.mainPlayerCamera.lookTransform;
        SceneObject middle = new("Middle of a gust") { Position = new(0, 1.1f, Ahead) };
        // As a child of the character the point turns with the body, while the push itself gets
        // the camera through mainCameraTransform.
        character.SceneObject.Add(middle);
        pushObjectsPower push = new()
        {
            layer = Firearm.Targets, useCustomPushCenterDistance = true, pushCenterDistance = Wide, pushObjectsCenter = middle.Transform,
                mainCameraTransform = view,
            playerGameObject = character.SceneObject, forceToApply = 13, forceMode = ForceMode.Impulse, useMessageToPushCharactersFound = true,
            applyDamageOnFoundObjects = true, damageToApply = 4, checkIfObjectInFrontOfPlayer = true,
            useRemoteEventOnObjectsFound = true, remoteEventNameList = [WindWheel.Blown],
        };
        character.Add(push);
        Blower blows = new() { middle = middle.Transform };
        character.SceneObject.Add(blows);
        power.useEventToCall = true;
        power.amountPowerNeeded = 12;
        power.fireRate = .5f;
        power.eventToCall.Add(blows.Blow);
        power.eventToCall.Add(push.activatePower);
    }) { Says = "Pushes away whatever stands before you" };

    internal static readonly Spray Streaks = Glints.Motes("Wind", new(.3f, .34f, .38f), speed: .6f, life: .35f, size: .03f, rise: 0, stretch: .03f);

    /// <summary>
    /// The noise band starts at 1800 and sinks towards 300, and the volume is full after 1/22 of a
    /// second, then dies away. The tone under it drops from 115 towards 55.
    /// </summary>
    internal static readonly Sound Blast = new("gust", () => Wave.Noise(.9f, 231).Band(t => 300 + 1500 * MathF.Exp(-t * 5), 1.2f).Shape(t =>
        MathF.Min(t * 22, 1) * MathF.Exp(-t * 4.5f))
        .With(Wave.Tone(.9f, t => 55 + 60 * MathF.Exp(-t * 20)).Struck(.25f), .9f).Loud(-17).Samples);
}

/// <summary>Air that one can see.</summary>
public class Blower : Behaviour
{
    public Transform middle;

    public void Blow()
    {
        // The look is read from the playerController on the same object, so a Blower has to sit on
        // the character itself.
        var ahead = Get<playerController>().mainCameraTransform.Rotation;
        var from = Transform.Position + Transform.Up * 1.2f + ahead.Forward * .6f;
        for (int i = 0; i < 16; i++)
        {
            // the farther from the middle, the more aside
            var aside = ahead * new Vector3(Chance.InCircle, 0);
            var place = from + aside * .5f + ahead.Forward * Chance.Range(0, 1.6f);
            Sprays.Mist.Throw(1, place, ahead, ahead.Forward * Chance.Range(7f, 16) + aside * 3);
            // Streaks fly at 14 to 24 and mist at 7 to 16, so the streaks run ahead of it. One
            // gust throws 16 motes of mist and 32 streaks.
            Gust.Streaks.Throw(2, place, ahead, ahead.Forward * Chance.Range(14f, 24) + aside * 4);
        }
        Sprays.GroundDust.Throw(5, Transform.Position + Transform.Forward * 1.5f + Transform.Up * .1f, ahead, ahead.Forward * 6);
        Sounds.PlayAt(Gust.Blast, middle.Position, nearDistance: 3);
    }
}
