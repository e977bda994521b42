namespace HollowHunt;

/// <summary>How bright it is somewhere, for whoever looks for somebody there.</summary>
public static class Brightness
{
    /// <summary>Metres around a lamp in which its own shade is.</summary>
    const float Shade = .5f;

    /// <summary>By all lamps; 1 is what one does at a metre.</summary>
    public static float At(Vector3 place)
    {
        float light = 0;
        foreach (var lamp in Drawing.Lights) light += Of(lamp, place);
        return light;
    }

    /// <summary>By this one, where no wall is in between.</summary>
    public static float Of(Light lamp, Vector3 place)
    {
        var way = place - lamp.Transform.Position;
        float far = way.Length();
        if (lamp.Kind == LightKind.Directional || far >= lamp.Range) return 0;

        float light = lamp.Intensity * (1 - far / lamp.Range);
        if (lamp.Kind == LightKind.Spot) light *= 1 - Maths.Share(lamp.InnerAngle / 2, lamp.Angle / 2, Vector3.Angle(lamp.Transform.Forward, way));
        return light > 0 && far > Shade && Physics.Line(place, place - way * (1 - Shade / far), GameLayers.Ground, triggers: false) ? 0 : light;
    }
}
