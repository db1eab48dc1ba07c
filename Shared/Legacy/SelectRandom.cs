using Quandrel.Runtime;

/// <summary>Shows one of several things, another one each time that it is switched on.</summary>
public sealed class SelectRandom : Component
{
    public bool ClearChildren = true;

    /// <summary>An empty one leaves the place free.</summary>
    public Template?[] Alternatives = [];

    /// <summary>What is chosen may choose in its turn, as soon as it is there.</summary>
    public void Randomize()
    {
        if (ClearChildren) Quandrel.Legacy.Utilities.DestroyChildren(Transform);
        if (Alternatives.Length > 0) Alternatives[Dice.Next(Alternatives.Length)]?.Create(Transform.Position, Transform.Rotation, Object);
    }

    protected override void OnEnabled() => Randomize();
}
