/*
 * Gives the light from above, around and below one and the same colour; the overloads for a vector
 * and a brightness build a colour and pass it to the first.
 */
namespace Qorvel;

/// <summary>Changes the light that is everywhere.</summary>
public class simpleLightingModifier : Behaviour
{
    public bool lightingAmbientEquatorSettingEnabled = true;
    public bool showDebugPrint;

    public void setAmbientColor(Color color)
    {
        if (!lightingAmbientEquatorSettingEnabled) return;

        Log.If(showDebugPrint, color.ToString());
        var air = Atmosphere.Current;
        air.AmbientAbove = air.AmbientAround = air.AmbientBelow = color;
    }

    public void setAmbientColor(Vector4 color) => setAmbientColor(new Color(color.X, color.Y, color.Z, color.W));
    /// <summary>
    /// A brightness of .3 becomes .3 in each of the four parts, the last included.
    /// </summary>
    public void setAmbientColor(float brightness) => setAmbientColor(new Color(brightness, brightness, brightness, brightness));
}
