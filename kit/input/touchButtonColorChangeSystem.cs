/*
 * Sets an image to one of two colours at once, and does nothing without an image.
 */
namespace Qorvel;

/// <summary>Colours a button on the screen.</summary>
public class touchButtonColorChangeSystem : Behaviour
{
    public Image mainImage;
    public Color regularColor;
    public Color pressedColor;

    public void setRegularColor() => mainImage?.Color = regularColor;
    public void setPressedColor() => mainImage?.Color = pressedColor;
}
