namespace HollowHunt.Desktop;

/// <summary>How finely the world is drawn, so that it moves smoothly on the machine at hand.</summary>
sealed class Quality
{
    const float LookEvery = 1.5f, Step = .08f;

    float sharpness = 1, lookedAt, mayRiseAt;
    int frames;

    PictureQuality Wanted => Screen.Quality != PictureQuality.Automatic ? Screen.Quality : Gl.HasCard ? PictureQuality.Finest : PictureQuality.Plain;

    public int ShadowSize => Wanted == PictureQuality.Plain ? 512 : 1024;
    /// <summary>Pictures are joined over time: thin things stop crawling, and shadows get soft from one look in each.</summary>
    public bool JoinsPictures => Wanted == PictureQuality.Finest && SmoothsEdges;
    /// <summary>Polished floors show what stands on them, not only wet ones.</summary>
    public bool FloorsMirror => Wanted == PictureQuality.Finest;
    public bool ShadowsEveryFrame => Wanted != PictureQuality.Plain;
    public bool SmoothsEdges => Screen.Smoothing is { } chosen ? chosen > 0 : Wanted != PictureQuality.Plain;
    /// <summary>Finer meshes are shown from this much farther away.</summary>
    public float MeshDetail => Wanted == PictureQuality.Plain ? 1 : 2;
    public static int SurfaceSize => Gl.HasCard ? 1024 : 512;

    /// <summary>The share of the screen's pixels, along each side, that the world is drawn in.</summary>
    public float Sharpness => Math.Clamp(sharpness, Least, Most);

    float Most => Wanted == PictureQuality.Plain ? .75f : 1;
    float Least => Wanted == PictureQuality.Plain ? .5f : .7f;

    /// <summary>Once a frame: draws fewer pixels when frames come too slowly, and tries more when they have long come in time.</summary>
    public void Adapt()
    {
        if (Screen.Quality != PictureQuality.Automatic)
        {
            sharpness = Most;
            return;
        }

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
            sharpness = Sharpness - Step;
            mayRiseAt = Time.RealNow + 20;
        }
        else if (rate > wanted * .93f && Time.RealNow > mayRiseAt) sharpness = Sharpness + Step;
    }
}
