namespace Qorvel;

/// <summary>Carries along whatever lies or stands inside a moving body.</summary>
public class updateRigidbodyStateInsideRigidbodySystem : Behaviour
{
    public bool checkIfObjectOnList(SceneObject objectToCheck) => false;
}
