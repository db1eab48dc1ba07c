/*
 * Plays out a turn once the lines are drawn. GoToPlay starts MoveCharacters, which takes the
 * walkers along their movePath step by step, buries the fallen, lays new ground and hands over to
 * NPCActions; there the enraged strike, two more become enraged, the dead return, orbs ripen, and
 * nextTurn gives the board back. While busy is true the finger is ignored, and it stays true until
 * nextTurn. Cells and props are changed at once, while the figures on screen follow by tween.
 */
namespace Quandrel.ClashPair;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What comes of the lines: the walk, new ground, and the pests' revenge.</summary>
public sealed partial class GridManager
{
    private const float BeforeWalk = .4f, AfterBlow = .6f, BetweenDeaths = .3f, BeforeStrike = .7f, RagePause = .3f, LastBreath = 1.5f, OrbFlight = 1;
    private const int NewRage = 2;

    /// <summary>Something that can be seen and heard.</summary>
    public event Action<Happening, Vector3>? Happened;

    public enum Happening
    {
        Killed,
        Struck,
        OrbDropped,
        OrbTaken,
    }

    private async Task MoveCharacters(CancellationToken ct)
    {
        await Wait.Seconds(BeforeWalk, ct);
        // During the pause before this, State.play already keeps a new line from starting.
        busy = true;
        var walkers = characters.FindAll(static character => character.movePath.Count > 0);
        var fallen = new List<Prop>();
        // Max throws on an empty list, hence the test for no walkers.
        int longestMove = walkers.Count == 0 ? 0 : walkers.Max(static walker => walker.movePath.Count);
        // Step 0 is the cell the walker stands on. All walkers take one step before any takes the
        // next, so two lines of different length run side by side.
        for (int step = 1; step < longestMove; step++)
        {
            foreach (var walker in walkers)
                if (walker.movePath.Count > step && await Step(walker, step, fallen, ct)) Walk(walker, walker.movePath[step]);
            await Wait.Until(() => !walkers.Take(2).Any(static walker => walker.busy), ct);
        }

        // Deaths wait until the walking is over, so a piece struck down on the way still finishes
        // its own path.
        foreach (var prop in fallen)
        {
            prop.Die();
            await Wait.Seconds(BetweenDeaths, ct);
        }

        // FinishDrawing relies on empty paths: Release appends to movePath, and a path left over
        // would be walked again next turn.
        foreach (var character in characters) character.movePath.Clear();
        CascadeBlocks();
        await NPCActions(ct);
    }

    /// <summary>Deals with whoever stands on the next cell; true when the way is free then.</summary>
    private async Task<bool> Step(Character walker, int step, List<Prop> fallen, CancellationToken ct)
    {
        var next = walker.movePath[step];
        var prop = next.prop;
        if (prop == null || !prop.attackable) return true;
        if (prop.team == Prop.Team.enemy)
        {
            if (!prop.dying) prop.Die();
            Happened?.Invoke(Happening.Killed, next.Transform.Position);
            // Just the tenth step brings an orb with the default of 10, so a line of 15 cells
            // brings one, not several. If the tenth step lands on a star, none comes.
            if (step == orbRequirement) CreateOrb(next);
            return true;
        }

        if (prop.orb)
        {
            prop.Die();
            if (walker.team == Prop.Team.playerA) p1Score += prop.pointWorth;
            else if (walker.team == Prop.Team.playerB) p2Score += prop.pointWorth;
            UpdateScoreText();
            Happened?.Invoke(Happening.OrbTaken, next.Transform.Position);
            return true;
        }

        // Who is left here is a piece of the other side or another attackable prop. It is struck
        // and not walked over, so the walker stays on the cell before it.
        walker.FaceTargetImmediate(next.Transform.Position);
        walker.anim.Play("Attack");
        if (prop is Character) prop.FaceTargetImmediate(walker.Transform.Position);
        // The damage is the number of steps taken: a blow on the sixth step does 6.
        prop.TakeDamage(step);
        Happened?.Invoke(Happening.Struck, next.Transform.Position);
        if (prop.health <= 0 && !prop.dying && !fallen.Contains(prop))
        {
            fallen.Add(prop);
            // This reads the team from the cell, so it has to run while the beaten piece still
            // stands there.
            CheckIfPlayerHadOrb(next);
        }

        // Cutting the path here ends the walk: with 6 cells and a blow at step 4, 4 cells remain,
        // and steps 4 and 5 pass this walker by.
        walker.movePath.RemoveRange(step, walker.movePath.Count - step);
        await Wait.Seconds(AfterBlow, ct);
        return false;
    }

    /// <summary>The ground falls away behind him.</summary>
    private void Walk(Character walker, Cell next)
    {
        // The old cell is emptied before the new one is taken, so later steps and CreateOrb find
        // it free although the figure is still on its way.
        var previous = walker.cell!;
        if (previous.block != null) previous.block.Die();
        (previous.block, previous.prop) = (null, null);
        (walker.cell, next.prop) = (next, walker);
        TweenCharacterPosition(walker, next.Transform.Position, DestroyToken).Forget();
    }

    private async Task TweenCharacterPosition(Character walker, Vector3 end, CancellationToken ct)
    {
        // Set before the first await, so MoveCharacters sees it as soon as Walk returns. The tween
        // runs on DestroyToken and not on the token of the turn, which is why it tests for a
        // walker that is gone.
        walker.busy = true;
        var start = walker.Transform.Position;
        for (float t = 0; t < 1 && walker != null; t += characterMoveSpeed * Clock.Delta)
        {
            walker.Transform.Position = Vector3.Lerp(start, end, t);
            walker.FaceTarget(end);
            await Wait.NextFrame(ct);
        }

        if (walker == null) return;
        // The loop ends before t = 1 is drawn, so the exact place is set here.
        walker.Transform.Position = end;
        walker.busy = false;
    }

    private void CascadeBlocks()
    {
        foreach (var cell in cells)
        {
            if (cell.block != null) continue;
            CreateBlock(blockTypes[RandomItemIndex(blockTypes)].block, cell);
            // Replaces the random sink from CreateBlock: new ground starts one unit down and rises
            // in 1/5 second at the default speed.
            cell.block!.Transform.LocalPosition = -Vector3.UnitY;
            cell.block.Transform.TweenLocalMove(Vector3.Zero, 1 / cascadeSpeed);
        }

        PopulateEnemies();
    }

    private async Task NPCActions(CancellationToken ct)
    {
        // Strikes take time, so the loops run over copies of the cells and neighbours.
        foreach (var cell in cells.ToArray())
        {
            var striker = cell.prop;
            if (striker == null || !striker.autoAttackOpposingTeam || !striker.enraged || striker.dying) continue;
            foreach (var neighbour in (striker.attackDiagonalDirections ? GetNeighboursAllDirections(cell) : GetDirectNeighbours(cell)).ToArray())
                if (neighbour.prop is Character target && !target.dying && !target.dead && IsFoe(striker, target))
                    await Strike(striker, target, neighbour, ct);
        }

        // This comes after the strikes, so those enraged now get their first blow next turn.
        for (int i = 0; i < NewRage; i++)
        {
            await Wait.Seconds(RagePause, ct);
            EnrageEnemy();
            await Wait.Seconds(RagePause, ct);
        }

        // RespawnCharacters goes by dead and not by dying, so the dying get time first.
        if (characters.Exists(static character => character.dying)) await Wait.Seconds(LastBreath, ct);
        RespawnCharacters();
        CheckOrbActivation();
        nextTurn();
    }

    private static bool IsFoe(Prop striker, Character target) =>
        target.team == striker.GetOpponent(striker.team) || (striker.team == Prop.Team.enemy && target.team != Prop.Team.enemy);

    private async Task Strike(Prop striker, Character target, Cell where, CancellationToken ct)
    {
        await Wait.Seconds(BeforeStrike, ct);
        striker.FaceTargetImmediate(target.Transform.Position);
        target.FaceTargetImmediate(striker.Transform.Position);
        striker.anim.Play("Attack");
        target.TakeDamage(1);
        Happened?.Invoke(Happening.Struck, target.Transform.Position);
        if (target.health <= 0)
        {
            CheckIfPlayerHadOrb(where);
            target.Die();
        }

        await Wait.Seconds(AfterBlow, ct);
        FaceViewer(striker);
    }

    private void EnrageEnemy()
    {
        var cell = GetRandomCalmEnemyCell();
        if (cell == null) return;
        cell.prop!.enraged = true;
        cell.prop.anim.Play("Enraged");
    }

    /// <summary>They come back where there is room.</summary>
    private void RespawnCharacters()
    {
        foreach (var character in characters)
        {
            // The count goes down only for the dead. With no room left it stays at 0, and the
            // return is tried again next turn.
            if (!character.dead || IsWaiting(ref character.turnsToRespawn)) continue;
            var cell = TakeFreeCell();
            if (cell == null) continue;
            Log.Info("Respawning " + character.Object.Name);
            (character.dead, character.health) = (false, character.originalHealth);
            SetPropToCell(character, cell);
            character.anim.Play("Respawn");
            character.UpdatePropUI();
        }
    }

    /// <summary>One turn less is left each time.</summary>
    private static bool IsWaiting(ref int turns)
    {
        if (turns <= 0) return false;
        turns--;
        return true;
    }

    private void CheckOrbActivation()
    {
        foreach (var cell in cells)
        {
            var orb = cell.prop;
            // An orb made this turn is counted at the end of the same turn: with 1 turn to go it
            // ripens at the end of the next.
            if (orb == null || !orb.orb || orb.active || IsWaiting(ref orb.turnsToActivate)) continue;
            orb.active = true;
            orb.anim.Play("Orb Active");
        }
    }

    private void CreateOrb(Cell sourceCell)
    {
        var cell = TakeFreeCell();
        if (cell == null) return;
        var orb = orbTemplate.Create(Object);
        orb.anim.Play("Orb Appear");
        SetPropToCell(orb, cell);
        // SetPropToCell has already moved the orb to its new cell; it is put back to the source
        // only for the flight to be seen.
        orb.Transform.Position = sourceCell.Transform.Position;
        orb.Transform.TweenMove(cell.Transform.Position, OrbFlight).Ease(Ease.Linear);
        Happened?.Invoke(Happening.OrbDropped, sourceCell.Transform.Position);
    }

    /// <summary>An enemy who stands there makes way for good.</summary>
    private Cell? TakeFreeCell()
    {
        // An empty cell is preferred, and an enemy goes only when there is none. Callers must fill
        // the cell straight away with SetPropToCell.
        var cell = GetRandomEmptyOrEnemyCell();
        if (cell != null && cell.prop != null) cell.prop.Remove();
        return cell;
    }

    /// <summary>Whoever is beaten loses a point, which lies about then.</summary>
    private void CheckIfPlayerHadOrb(Cell cell)
    {
        if (cell.prop == null) return;
        if (cell.prop.team == Prop.Team.playerA && p1Score > 0) p1Score--;
        else if (cell.prop.team == Prop.Team.playerB && p2Score > 0) p2Score--;
        else return;
        CreateOrb(cell);
        UpdateScoreText();
    }
}
