namespace Quandrel.Runtime;

/// <summary>Something in the world that is drawn while it is switched on.</summary>
public abstract class Visible : Component
{
    internal int Slot = -1;

    /// <summary>Adds its copies and ribbons to the list of a picture. Called for each picture that may show it; allocates nothing.</summary>
    protected internal abstract void Draw(DrawList list);

    protected override void OnEnabled() => Stage.Current.Add(this);

    protected override void OnDisabled() => Stage.Current.Remove(this);
}
