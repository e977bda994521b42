namespace Engine;

/// <summary>Parameters by name, or quicker by the hash of the name; one that the state machine lacks is ignored and reads as 0.</summary>
public sealed partial class Animator
{
    /// <summary>The number that stands for a name: the same in every run.</summary>
    public static int Hash(string name)
    {
        if (name == null) return 0;

        uint hash = 2166136261;
        foreach (char c in name) hash = (hash ^ c) * 16777619;
        return (int)hash;
    }

    public bool HasParameter(int id) => parameters != null && parameters.Has(id);
    public bool HasParameter(string name) => HasParameter(Hash(name));

    public float GetFloat(int id) => parameters?.Get(id) ?? 0;
    public float GetFloat(string name) => GetFloat(Hash(name));
    public void SetFloat(int id, float value) => parameters?.Set(id, value);
    public void SetFloat(string name, float value) => SetFloat(Hash(name), value);
    /// <summary>Comes nearer to the value by what the time allows; after the damping time two thirds of the way are done.</summary>
    public void SetFloat(int id, float value, float damping, float seconds) => parameters?.Set(id, value, damping, seconds);
    public void SetFloat(string name, float value, float damping, float seconds) => SetFloat(Hash(name), value, damping, seconds);

    public int GetInteger(int id) => (int)GetFloat(id);
    public int GetInteger(string name) => GetInteger(Hash(name));
    public void SetInteger(int id, int value) => SetFloat(id, value);
    public void SetInteger(string name, int value) => SetInteger(Hash(name), value);

    public bool GetBool(int id) => GetFloat(id) != 0;
    public bool GetBool(string name) => GetBool(Hash(name));
    public void SetBool(int id, bool value) => SetFloat(id, value ? 1 : 0);
    public void SetBool(string name, bool value) => SetBool(Hash(name), value);

    public void SetTrigger(int id) => SetBool(id, true);
    public void SetTrigger(string name) => SetTrigger(Hash(name));
    public void ResetTrigger(int id) => SetBool(id, false);
    public void ResetTrigger(string name) => ResetTrigger(Hash(name));
}
