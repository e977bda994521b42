namespace Qorvel;

/// <summary>On a part of something that floats: leads to the whole.</summary>
public class FloatingObjectSocket : Behaviour
{
    public FloatingObject mainFloatingObject;

    public FloatingObject getFloatingObject() => mainFloatingObject;
}
