namespace HollowHunt;

/// <summary>A part of a body that hangs on its place as on a spring: it comes late, and swings on.</summary>
/// <param name="Swings">Seconds for there and back.</param>
/// <param name="Most">Degrees.</param>
/// <param name="Air">How much the air holds it back, from 0 to 1: cloth trails behind whoever walks, a head doesn't.</param>
/// <param name="Fades">How soon it comes to rest: 1 without a swing.</param>
public readonly record struct Hanging(Bone Bone, float Swings, float Most, float Air = 0, float Fades = .25f)
{
    /// <summary>Down to the ground: it moves with both legs, which nobody sees.</summary>
    public static Hanging[] Gown(float swings, float most, float air, float fades) =>
        [new(Bone.LeftUpperLeg, swings, most, air, fades), new(Bone.RightUpperLeg, swings, most, air, fades)];
}
