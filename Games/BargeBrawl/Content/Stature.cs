namespace Quandrel.BargeBrawl.Content;

using Quandrel.Application.LoadingScreen;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The captain towers over his crew, or nobody would find him among so many hats; they sit small enough to be told apart.</summary>
internal sealed class Stature : Component
{
    private const float Captain = 1.16f, Crew = .84f, PerSecond = 6;

    public required CharacterResourceBehaviour Person { get; init; }
    public required Transform Figure { get; init; }

    private float size = 1;

    private float Wanted => Person.IsMainCharacter ? Captain : IsInCrew() ? Crew : 1;

    /// <summary>The crews sit in their places before the picture opens, rather than jump aboard while it does.</summary>
    protected override void OnStarted()
    {
        if (!Person.IsCollected || !World.Current.Get<Cover>().IsThere) return;
        Person.Transform.CompleteTweens();
        size = Wanted;
    }

    protected override void OnUpdate()
    {
        size = size.Nearing(Wanted, PerSecond);
        Figure.LocalScale = new(Sailors.Size * size);
    }

    private bool IsInCrew() => Person.IsCollected && Object.GetInParents<RaftBehaviour>() is { IsPlayerRaft: true };
}
