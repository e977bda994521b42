namespace Qorvel;

/// <summary>Marks a gear: it turns in the hands of whoever holds it.</summary>
public class rotatoryGear : Behaviour
{
    public bool rotationEnabled;

    public void setRotationEnabledState(bool state) => rotationEnabled = state;
}
