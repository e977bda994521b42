namespace Qorvel;

/// <summary>Shows where something would fly that is thrown now.</summary>
public class launchTrayectory : Behaviour
{
    public Transform shootPosition;
    public SceneObject character;
    public Transform mainCameraTransform;

    public void changeParableState(bool state) { }
}
