/*
 * Lets the player's figure dive, splash and hop while he occupies one particular seat. A
 * subscription made at the start notices when he takes or leaves Seat and sets the clock since
 * back to -Dive. The update then runs that clock through the dive, a big first splash, and hops
 * that end in smaller ones.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using R3;

/// <summary>Whoever drops into the water sends it flying, and can't sit still there.</summary>
internal sealed class Splashing : Component
{
    /// <summary>Until he touches the water, and from one hop to the next.</summary>
    private const float Dive = .42f, Pause = 2.6f;

    private const float HopSeconds = .45f, HopHeight = .3f;
    private const int Drops = 34, FewDrops = 14;
    private const float Volume = .5f;

    private Transform? skin;
    private bool sits, isUp = true;
    private float since;

    public required CharacterInterActionPoint Seat { get; init; }
    public required Particles Water { get; init; }
    public required SoundSource Voice { get; init; }

    protected override void OnStarted()
    {
        if (Scenes.Find<PlayerCharacterEngine>() is not { } player) return;
        skin = player._characterVisuals._characterContainer;
        player.CurrentInteractionPoint.Subscribe(point =>
        {
            bool sitsHere = point.Exists(taken => ReferenceEquals(taken, Seat));
            if (sitsHere == sits) return;
            // He may leave in the middle of a hop, and nothing else here would bring him down
            // again.
            if (sits) skin.LocalPosition = Vector3.Zero;
            (sits, isUp, since) = (sitsHere, true, -Dive);
        }).RegisterTo(DestroyToken);
    }

    protected override void OnUpdate()
    {
        if (!sits) return;
        bool isFirst = since < 0;
        since += Clock.Delta;
        if (since < 0) return;
        // Makes hop 1 at once, so the big splash needs no hop before it; the first hop waits until
        // since has passed Pause.
        if (isFirst) since = HopSeconds;       // he has just come down
        if (since > Pause) (since, isUp) = (0, true);
        float hop = Math.Min(since / HopSeconds, 1);
        skin!.LocalPosition = new(0, HopHeight * MathF.Sin(hop * MathF.PI), 0);
        if (hop < 1 || !isUp) return;
        isUp = false;
        Water.Emit(isFirst ? Drops : FewDrops);
        Voice.Play(SoundBook.Splash, isFirst ? 1 : Volume);
    }
}
