namespace Quandrel.Runtime;

/// <summary>One registered asset. It is made at its first load and let go with its last; a failure to make it leaves no trace.</summary>
internal sealed class Asset(string address, Type type, Func<object> make, params string[] labels)
{
    private object? value;
    private int users;

    public string Address => address;
    public Type Type => type;

    public bool Carries(string key) => address == key || labels.Contains(key);

    public object Take()
    {
        value ??= make();
        users++;
        return value;
    }

    public void Release()
    {
        if (--users == 0) value = null;
    }

    /// <summary>Whether somebody still has what an earlier load gave.</summary>
    public bool Holds(object result) => ReferenceEquals(value, result);
}
