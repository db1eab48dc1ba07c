using Quandrel.Runtime;

/// <summary>Sets the same values on all materials that are registered with a label.</summary>
public sealed class MaterialBatcher : Component
{
    public readonly record struct Property(string name, float value);

    public string path = "";
    public Property[] properties = [];

    /// <summary>What a material does not have stays away from it.</summary>
    protected override void OnEnabled()
    {
        if (Assets.GetAddresses(path).Count == 0) return;
        using var all = Assets.LoadAll<Material>(path);
        foreach (var material in all.Result)
        {
            foreach (var (name, value) in properties)
                if (name == nameof(Material.Glow)) material.Glow = value;
                else if (name == nameof(Material.Flash)) material.Flash = value;
            Log.Info(material.Name);
        }
    }
}
