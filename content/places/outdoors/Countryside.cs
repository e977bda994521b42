namespace HollowHunt;

public static class Countryside
{
    /// <summary>Ground that goes on from the spot's height around a place, and none below it: half its size, and so many metres beyond.</summary>
    public static Site GoesOn(this Site at, Material ground, Vector2 place, float far)
    {
        foreach (int side in (int[])[-1, 1])
            at.Box(ground, new(0, -.1f, side * (place.Y + far / 2)), new((place.X + far) * 2, .2f, far))
                .Box(ground, new(side * (place.X + far / 2), -.1f, 0), new(far, .2f, place.Y * 2));
        return at;
    }
}
