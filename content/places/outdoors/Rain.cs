/*
 * Puts rain into the air over the camera. Snowfall moves the object each frame and switches off
 * the Particles it finds there under a roof, so both have to be on the same object.
 */
namespace HollowHunt;

public static class Rain
{
    /// <summary>Follows whoever looks, and ends under roofs.</summary>
    /// <param name="pitch">90 falls straight down.</param>
    public static void RainFalls(this Site at, float pitch, float rate = 800) => at.Put(new("Rain")
    {
        Angles = new(pitch, 60, 0), Parts = [new Snowfall { Height = 6 }, new Particles
        {
            Material = new(Shader.LitTransparent), Area = new(22, 22, 5), Rate = rate, Life = .7f, Speed = 13, Angle = 3, Size = .016f, EndSize = .016f,
            Stretch = .035f, Color = new(.8f, .74f, .66f, .5f), EndColor = new(.8f, .74f, .66f, .4f), StartsFull = true
        }]
    });
}
