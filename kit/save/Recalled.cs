namespace Qorvel;

static class Recalled
{
    /// <summary>Finds what a saved game means in a list that may have changed since: by its name, or by its place where no name was noted.</summary>
    /// <returns>Null for what isn't there any more.</returns>
    public static T Find<T>(List<T> list, int index, string name, Func<T, string> nameOf) where T : class
    {
        bool isNamed = !string.IsNullOrEmpty(name);
        return list.ElementAtOrDefault(index) is { } same && (!isNamed || nameOf(same) == name) ? same
            : isNamed ? list.Find(one => one is not null && nameOf(one) == name) : null;
    }
}
