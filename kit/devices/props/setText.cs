namespace Qorvel;

/// <summary>Writing in the world; with a trigger, only for a player who is near.</summary>
public class setText : Behaviour
{
    public WorldText textMesh;
    /// <summary>A line ends at each "|".</summary>
    public string text = "";

    readonly List<SceneObject> readers = [];

    protected override void OnStart()
    {
        textMesh ??= Get<WorldText>();
        if (this.Lacks(textMesh)) return;

        textMesh.Text = text.Replace('|', '\n');
        textMesh.Enabled = Get<Collider>() == null;
    }

    protected override void OnFrame()
    {
        // whoever falls leaves without a word
        if (readers.Count > 0 && readers.RemoveAll(reader => reader == null || reader.Get<playerController>() is { IsOnHisFeet: false }) > 0)
            textMesh.Enabled = readers.Count > 0;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.SceneObject.Tag != "Player") return;

        readers.Add(other.SceneObject);
        textMesh.Enabled = true;
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (readers.Remove(other.SceneObject)) textMesh.Enabled = readers.Count > 0;
    }
}
