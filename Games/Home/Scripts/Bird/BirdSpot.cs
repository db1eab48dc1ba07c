namespace Quandrel.Home.Animals;

using Quandrel.Runtime;

/// <summary>A place where a bird may sit.</summary>
public sealed class BirdSpot : Component
{
    private sealed class Notices : IWorldSystem
    {
        public Action<BirdSpot>? BirdSpotAdded;

        public void Attach(World world) { }
    }

    /// <summary>The bird that sits here, or is on its way.</summary>
    public BirdBehavior? BirdBehavior;

    /// <summary>Some spot of this world has room for a bird.</summary>
    public static event Action<BirdSpot>? BirdSpotAdded
    {
        add => World.Current.Get<Notices>().BirdSpotAdded += value;
        remove => World.Current.Get<Notices>().BirdSpotAdded -= value;
    }

    public void RequestBird() => World.Current.Get<Notices>().BirdSpotAdded?.Invoke(this);

    public void SpotDisturbed()
    {
        if (BirdBehavior != null) BirdBehavior.FlyAway();
    }
}
