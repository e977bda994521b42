namespace HollowHunt;

/// <summary>Through what one can look at a picture before taking it, one after the other.</summary>
static class Filters
{
    const string Saturation = "_Saturation", Blur = "_Blur", Split = "_Split";

    /// <summary>Off until somebody chooses the second one; the first changes nothing.</summary>
    public static cameraEffectSystem Make(SceneObject holder, Camera camera)
    {
        cameraEffectSystem all = new() { mainCamera = camera };
        Add(Glass(Color.White));
        Add(Glass(Color.White, (Saturation, 0)));
        Add(Glass(new(1, .86f, .66f), (Saturation, .35f)));
        Add(Glass(new(.72f, .88f, 1), (Saturation, .6f)));
        Add(Glass(new(1, .93f, .93f), (Blur, .12f), (Split, .6f)));
        Add(new pixelCameraEffect { BlockCount = 160 });
        Add(new solidCameraEffect { mainTexture = stitch });
        holder.Add(all);
        return all;

        void Add(cameraEffect look)
        {
            holder.Add(look);
            all.cameraEffectInfoList.Add(new() { mainCameraEffect = look });
        }
    }

    /// <summary>A cross on cloth: the picture is stitched.</summary>
    static readonly Texture stitch = Paintings.Row(8, static (p, _) =>
    {
        float thread = MathF.Abs(MathF.Abs(p.X) - MathF.Abs(p.Y)) < .3f ? 1 : .55f;
        return new(thread, thread, thread, 1);
    }, 1);

    static customCameraEffect Glass(Color tint, params (string Name, float Amount)[] amounts)
    {
        Material glass = new() { Color = tint };
        foreach (var (name, amount) in amounts) glass.SetFloat(name, amount);
        return new() { mainMaterial = glass };
    }
}
