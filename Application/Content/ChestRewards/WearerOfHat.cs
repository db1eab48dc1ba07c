namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lets somebody wear a hat that is shown: by itself, many a one is but a lump.</summary>
internal sealed class WearerOfHat : Component
{
    private bool hasLooked;

    /// <summary>As large as leaves room for the highest hat, in the measure of the model.</summary>
    public float Size { get; init; } = .8f;

    /// <summary>What the model is put under.</summary>
    public required Transform Models { get; init; }

    /// <summary>The same figure beside the model if there is one; it goes when it wears the hat itself.</summary>
    public SceneObject? Beside { get; init; }

    protected override void OnUpdate()
    {
        if (hasLooked || Models.Object.Children.Count == 0) return;
        hasLooked = true;
        if (Models.Object.GetInChildren<UIHatBehaviour>() is not { } hat) return;
        if (Beside != null) Beside.SetActive(false);
        var wearer = Figure.Create(Outfit.Player with { Hat = null }, "Wearer");
        wearer.Transform.LocalScale = new(Size);
        wearer.FindDeep("Prop Slot")!.Add(hat.Object);
        hat.Transform.LocalScale = Vector3.One;
        Models.Object.Add(wearer);
        Models.LocalPosition = default;
        wearer.SetLayer(Models.Object.Layer);
    }
}
