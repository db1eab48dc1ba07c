/*
 * Keeps two views of the row in step: the list of members, and the left and right links between
 * neighbours. Joining sets a runner up, links him in by his X position, lists him and starts a
 * delayed search for equal neighbours. Each merge takes one runner out through
 * RemoveCharacterFromGroup and lets the other grow, which may make a new pair. Searching stops for
 * good once the last sprint begins.
 */
namespace Quandrel.FuseSprint.Character;

using Quandrel.Runtime;

/// <summary>Who joins the row, who leaves it, and who melts into his neighbour.</summary>
public sealed partial class CharacterEngine
{
    private const float MergeAfterJoining = 0.8f, MergeAfterMerging = 0.1f;

    private void AddCharacterToGroup(RunnerCharacter newcomer)
    {
        // Two members may touch the same newcomer; a second join would subscribe his handlers
        // twice.
        if (_controlledCharacters.Contains(newcomer)) return;
        newcomer.Object.SetParent(Object);
        newcomer.SetPower(1);
        // Newcomers get the bought damage from the first runner, so his must be set before anyone
        // joins.
        newcomer.SetAdditionalDamage(_firstCharacter != null ? _firstCharacter.GetAdditionalDamage() : 0);
        newcomer.Setup(_projectiles, this, this);
        newcomer.StartShooting();
        newcomer.StartMoveAnimation();
        newcomer.SetFrictionless();
        ApplyHatToCharacter(newcomer);
        newcomer.TriggerEntered += OnCharacterTriggerEnter;
        newcomer.CollisionEntered += OnCharacterCollisionEnter;
        // He is linked before he is listed, or FindNearest would find him as his own nearest. The
        // first runner has nobody to link to.
        if (_controlledCharacters.Count > 0)
        {
            PlayHaptics(1);
            PlaySound(_collectCharacter);
            Insert(newcomer, FindNearest(newcomer));
        }

        _controlledCharacters.Add(newcomer);
        CenterCameraOnGroup();
        Joined?.Invoke(newcomer);
        MergeMostCentral(MergeAfterJoining, DestroyToken).Forget();
    }

    private RunnerCharacter FindNearest(RunnerCharacter newcomer)
    {
        var nearest = _controlledCharacters[0];
        foreach (var runner in _controlledCharacters)
            if (WayTo(runner) < WayTo(nearest)) nearest = runner;
        return nearest;

        float WayTo(RunnerCharacter runner) => MathF.Abs(runner.Transform.Position.X - newcomer.Transform.Position.X);
    }

    /// <summary>On the side from which he comes, between his neighbour and that one's.</summary>
    private static void Insert(RunnerCharacter newcomer, RunnerCharacter nearest)
    {
        // With A at -1 and B at 0, a newcomer at -0.4 is nearest to B and on its left. The link
        // between A and B is cut, and the order becomes A, newcomer, B. An equal X counts as
        // right.
        bool isLeft = newcomer.Transform.Position.X < nearest.Transform.Position.X;
        var beyond = isLeft ? nearest.LeftConnection : nearest.RightConnection;
        if (beyond != null)
        {
            nearest.DisconnectFromCharacter(beyond);
            beyond.ConnectToCharacter(newcomer, !isLeft);
        }

        nearest.ConnectToCharacter(newcomer, isLeft);
    }

    private void RemoveCharacterFromGroup(RunnerCharacter runner)
    {
        // A runner who is already out is left alone, so a second call does no harm.
        if (!_controlledCharacters.Remove(runner)) return;
        runner.TriggerEntered -= OnCharacterTriggerEnter;
        runner.CollisionEntered -= OnCharacterCollisionEnter;
        runner.DisconnectFromAndConnectNeighbors();
        runner.StopShooting();
        CenterCameraOnGroup();
    }

    /// <summary>Equal neighbours become one, the pair nearest to the middle first, until there are none left. One search at a time.</summary>
    private async Task MergeMostCentral(float delay, CancellationToken ct)
    {
        await Wait.Seconds(delay, ct);
        // Each join starts a search, but a running one goes on until no pair is left and so serves
        // later joiners too.
        if (_isMerging) return;
        _isMerging = true;
        try
        {
            // The median and the pair are looked up afresh each time, because joins, losses and
            // merges change both during the awaits.
            while (!_isFinalRun && FindPair(Median) is { } pair)
            {
                await Merge(pair.Grower, pair.Absorbed, ct);
                await Wait.Seconds(MergeAfterMerging, ct);
            }
        }
        finally { _isMerging = false; }
    }

    /// <summary>
    /// The whole left side comes before the right: a pair at the far left is taken before one just
    /// right of the middle.
    /// </summary>
    private static (RunnerCharacter Grower, RunnerCharacter Absorbed)? FindPair(RunnerCharacter? middle) =>
        FindPair(middle, static runner => runner.LeftConnection) ?? FindPair(middle, static runner => runner.RightConnection);

    private static (RunnerCharacter Grower, RunnerCharacter Absorbed)? FindPair(RunnerCharacter? middle, Func<RunnerCharacter, RunnerCharacter?> next)
    {
        if (middle == null) return null;
        // Walks outwards along the links. Powers 4, 2, 2 from the middle give the second and
        // third, and the inner one of them grows.
        for (RunnerCharacter runner = middle, neighbour; (neighbour = next(runner)!) != null; runner = neighbour)
            if (runner.GetPower() == neighbour.GetPower()) return (runner, neighbour);
        return null;
    }

    private async Task Merge(RunnerCharacter grower, RunnerCharacter absorbed, CancellationToken ct)
    {
        PlayHaptics(1);
        PlaySound(_merge);
        // He leaves the row before the await, so that he is no longer steered, counted or matched
        // while he is being absorbed.
        RemoveCharacterFromGroup(absorbed);
        await grower.AbsorbAndGrow(absorbed, ct);
        CenterCameraOnGroup();
    }
}
