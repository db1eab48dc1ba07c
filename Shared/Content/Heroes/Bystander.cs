namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Somebody whose face is to be seen: others keep off him. Belongs on what a figure stands in, or on the figure.</summary>
public class Bystander : Component
{
    /// <summary>All of them, wherever they are.</summary>
    public static List<Bystander> Everybody => World.Current.Get<Crowd>().All;

    /// <summary>Whoever has settled makes way for nobody.</summary>
    public virtual bool HasSettled => true;

    protected override void OnEnabled() => Everybody.Add(this);

    protected override void OnDisabled() => Everybody.Remove(this);

    private sealed class Crowd
    {
        public List<Bystander> All { get; } = [];
    }
}
