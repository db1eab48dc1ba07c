namespace Quandrel.Runtime;

/// <summary>
/// Points from one piece of content to another that is loaded only when needed: by address, or by a function where nobody else
/// asks for it. Every load is counted by itself. References to one address are equal.
/// </summary>
public sealed class AssetReference<T> where T : class
{
    private readonly string address;
    private readonly Asset? own;

    public AssetReference(string address) => this.address = address;

    public AssetReference(Func<T> make)
    {
        address = $"an unnamed {typeof(T).Name}";
        own = new(address, typeof(T), make);
    }

    public AssetHandle<T> Load() => own is null ? Assets.Load<T>(address) : new(own);

    public override bool Equals(object? other) => other is AssetReference<T> reference && reference.address == address && reference.own == own;

    public override int GetHashCode() => address.GetHashCode();

    public override string ToString() => address;
}
