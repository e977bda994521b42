namespace Qorvel;

/// <summary>Writing in the world; with a trigger, only for a player who is near.</summary>
public class setText : Behaviour
{
    public WorldText textMesh;
    /// <summary>A line ends at each "|".</summary>
    public string text = "";

    int readers;

    protected override void OnStart()
    {
        textMesh ??= Get<WorldText>();
        textMesh.Text = text.Replace('|', '\n');
        textMesh.Enabled = Get<Collider>() == null;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.SceneObject.Tag == "Player") textMesh.Enabled = ++readers > 0;
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.SceneObject.Tag == "Player") textMesh.Enabled = --readers > 0;
    }
}
