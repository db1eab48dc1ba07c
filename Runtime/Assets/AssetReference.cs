namespace Quandrel.Runtime;

/// <summary>
/// Points from one piece of content to another that is loaded only when needed: by address, or by a function where nobody else
/// asks for it. Every load is counted by itself. References to one address are equal.
/// </summary>
public sealed class AssetReference<T> where T : class
{
    private readonly string address;
    private readonly Func<T>? make;

    public AssetReference(string address) => this.address = address;

    public AssetReference(Func<T> make)
    {
        address = $"an unnamed {typeof(T).Name}";
        this.make = make;
    }

    public AssetHandle<T> Load() => make is null ? Assets.Load<T>(address) : new(World.Current.Assets.Own(this, address, make));

    public override bool Equals(object? other) => other is AssetReference<T> reference && reference.address == address && reference.make == make;

    public override int GetHashCode() => address.GetHashCode();

    public override string ToString() => address;
}
