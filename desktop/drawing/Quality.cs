namespace HollowHunt.Desktop;

/// <summary>How finely the world is drawn, so that it moves smoothly on the machine at hand.</summary>
sealed class Quality(string renderer)
{
    const float LookEvery = 1.5f, Step = .08f;

    /// <summary>True with a graphics card; without one the processor draws, and does well to draw less.</summary>
    public bool IsFine { get; } = !((string[])["llvmpipe", "softpipe", "SwiftShader", "Basic Render"]).Any(renderer.Contains);

    public int ShadowSize => IsFine ? 1024 : 512;
    public int SurfaceSize => IsFine ? 1024 : 512;

    float Most => IsFine ? 1 : .75f;
    float Least => IsFine ? .6f : .5f;

    /// <summary>The share of the screen's pixels, along each side, that the world is drawn in; menus and texts always have all.</summary>
    public float Sharpness { get; private set; } = 1;

    float lookedAt, mayRiseAt;
    int frames;

    /// <summary>Once a frame: draws less when frames come too slowly, and tries more when they have long come in time.</summary>
    public void Adapt()
    {
        Sharpness = Math.Clamp(Sharpness, Least, Most);
        frames++;
        float passed = Time.RealNow - lookedAt;
        if (passed is >= 0 and < LookEvery) return;

        float rate = frames / passed;
        (lookedAt, frames) = (Time.RealNow, 0);
        // the first look after a pause or a load says nothing
        if (passed > LookEvery * 1.5f || passed < 0) return;

        float wanted = GameLoop.FrameRateLimit is > 0 and < 60 ? GameLoop.FrameRateLimit : 60;
        if (rate < wanted * .62f && Sharpness > Least)
        {
            Sharpness -= Step;
            mayRiseAt = Time.RealNow + 20;
        }
        else if (rate > wanted * .93f && Time.RealNow > mayRiseAt) Sharpness += Step;
    }
}
