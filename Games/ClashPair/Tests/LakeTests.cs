/*
 * Plays the two-player board in a simulated world through pretended touches and reads the outcome
 * from GridManager, its characters and the advice shown. The test framework makes a fresh instance
 * for each case, so the constructor loads a new board each time and Dispose ends it. Drag presses
 * on a first cell and moves over the others, Draw also lets go, and Step then runs seconds of
 * play. Ours and NextTo search the board as it stands at the call, so tests keep their results
 * before a walk changes them.
 */
namespace Quandrel.Tests.Games.ClashPair;

using Quandrel.ClashPair;
using Quandrel.ClashPair.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class LakeTests : IDisposable
{
    private readonly World world = new();
    private readonly GridManager board;

    public LakeTests()
    {
        // The seed is set before the scene is loaded, so what is drawn by lot while loading comes
        // out alike in each run.
        world.Random = new(8);
        new ClashPairContent().Register();
        var loading = Scenes.Load(ClashPairContent.FOR_TWO);
        // Loading gets two frames before its result is read, and the scene must be active before
        // the board is looked for.
        world.Step(2);
        Scenes.Active = loading.Result;
        board = Scenes.Find<GridManager>()!;
        Step(1);
    }

    public void Dispose()
    {
        // An error that was merely logged fails the test here, even if its own assertions held.
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    /// <summary>
    /// From 6 health, what is left is 6 - (blow - armor), but not below zero: a blow of 3 against
    /// armor 1 leaves 4, 1 against 2 heals to 7, and 9 against none stops at 0 instead of -3.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 3)]
    [InlineData(3, 1, 4)]
    [InlineData(1, 2, 7)]
    [InlineData(9, 0, 0)]
    public void Armor_takes_the_edge_off_a_blow(float blow, float armor, float left)
    {
        var figure = board.characters[0];
        (figure.health, figure.armor) = (6, armor);
        figure.TakeDamage(blow);
        Assert.Equal(left, figure.health);
    }

    [Fact]
    public void A_line_takes_its_walker_along_and_the_next_side_draws()
    {
        var walker = Ours();
        var (from, to) = (walker.cell!, NextTo(walker));
        // Kept before the draw, because the walker takes this place in the cell.
        var pest = to.prop;
        Draw(from, to);
        // Only the two frames within Draw have passed, so the line was taken up but the walk is
        // still going on.
        Assert.Equal(GridManager.State.play, board.gameState);
        Step(8);
        Assert.Same(to, walker.cell);
        Assert.Same(walker, to.prop);
        Assert.Equal(1, walker.Transform.LocalScale.X, .01f);
        // The variable is not set again, so this holds only because a destroyed prop compares
        // equal to null.
        Assert.True(pest == null);
        // The cell that the walker left must have been filled again with an enemy.
        Assert.Equal(Prop.Team.enemy, from.prop!.team);
        Assert.Equal(GridManager.State.playerBTurn, board.gameState);
    }

    /// <summary>It showed the first line across the face of who was to walk it.</summary>
    [Fact]
    public void The_hand_that_shows_a_line_leaves_faces_free()
    {
        var hand = Scenes.Find<LineHint>()!.Transform;
        // Looks at each frame, as a look at the end alone would miss a hand that merely crosses a
        // face.
        for (int i = 0; i < 240; i++)
        {
            world.Step();
            foreach (var one in board.characters.Where(static one => one.team != Prop.Team.enemy))
            {
                // The forbidden patch is measured from the figure's feet: an offset of .2 in X and
                // 1.5 in Z fails, while .2 and .8 passes.
                var way = hand.Position - one.Transform.Position;
                Assert.False(way.Z is > 1 and < 2 && MathF.Abs(way.X) < .5f, $"It lies on {one.Object.Name}");
            }
        }
    }

    /// <summary>Seen from below, row after row of imps stood before his legs.</summary>
    [Fact]
    public void Nobody_stands_before_who_has_won()
    {
        var winner = Ours();
        // The message is switched on directly, so no game has to be won first.
        UIManager.instance!.playerAVictoryMessage.SetActive(true);
        Step(3);
        // Screen heights grow upwards, so heads at or below this value leave the winner's legs
        // free.
        float feet = Stage.Current.ScreenPoint(winner.Transform.Position).Y;
        var heads = board.cells.Where(static cell => cell.prop != null && cell.prop.team == Prop.Team.enemy)
            .Select(static cell => Stage.Current.ScreenPoint(cell.Transform.Position + new System.Numerics.Vector3(0, .5f, 0)))
            .Where(static head => head.Z > 0);
        Assert.All(heads, head => Assert.InRange(head.Y, float.MinValue, feet));
    }

    [Fact]
    public void The_lake_says_why_a_cell_does_not_join_the_line_and_how_stars_are_made()
    {
        var advice = Scenes.Find<Advice>()!;
        var walker = Ours();
        var first = NextTo(walker);
        // A neighbour, diagonal ones included, on ground of another type than the first enemy's:
        // the line must refuse it for its colour, not for its distance.
        var other = board.GetNeighboursAllDirections(first)
            .First(cell => cell.prop != null && cell.prop.team == Prop.Team.enemy && cell.block!.type != first.block!.type);
        Assert.Equal("Draw through the stars!", advice.Text.Text);
        Drag(walker.cell!, first, other);
        // Two cells are the walker's own and the first enemy's; the third did not join.
        Assert.Equal(("Only a star changes the colour!", 2), (advice.Text.Text, board.Line.Count));
        // Puts an enemy in place of each star, so that the board has none left and the advice must
        // turn to how one is made.
        foreach (var cell in board.cells)
            if (cell.prop != null && cell.prop.orb) board.SetPropToCell(first.prop!, cell);
        // Drag has not let go, so this move still belongs to the same line.
        Input.Hands.Move(Seen(first));
        Step(2);
        Assert.Equal($"{board.orbRequirement} in one line make a star!", advice.Text.Text);
    }

    [Fact]
    public void Together_nobody_goes_before_both_have_drawn()
    {
        board.ChangeMode();
        var (ours, theirs) = (Ours(), board.characters.Find(static figure => figure.team == Prop.Team.playerB)!);
        // Both goals are fixed before anyone draws, since NextTo depends on where a figure stands
        // and what is around it.
        Cell?[] goals = [NextTo(ours), NextTo(theirs)];
        Draw(ours.cell!, goals[0]!);
        Step(1);
        // A full second after the first side's line, its walker has still not reached the goal;
        // the turn has merely passed on.
        Assert.Equal((GridManager.State.playerBTurn, true), (board.gameState, ours.cell != goals[0]));
        Draw(theirs.cell!, goals[1]!);
        Step(8);
        Assert.Equal(goals, [ours.cell, theirs.cell]);
    }

    [Fact]
    public void Who_falls_to_two_at_once_loses_one_point_and_comes_back()
    {
        var theirs = board.characters.FindAll(static figure => figure.team == Prop.Team.playerB);
        var (victim, other) = (theirs[0], theirs[1]);
        // Two enraged neighbours strike in the same turn, and with 1 health left the first blow
        // may already kill: the second must not cost another point.
        foreach (var neighbour in board.GetDirectNeighbours(victim.cell!).Where(static cell => cell.prop != null && cell.prop.team == Prop.Team.enemy)
            .Take(2)) neighbour.prop!.enraged = true;
        (victim.health, board.p2Score) = (1, 3);
        int stars = Stars();
        Draw(Ours().cell!, NextTo(Ours()));
        Step(14);
        // The score goes from 3 to 2 and the lost point lies on the board as one more star.
        Assert.Equal((2, stars + 1, true), (board.p2Score, Stars(), victim.dead));
        // The victim is off the board, so its team mate draws; that turn brings the victim back.
        Draw(other.cell!, NextTo(other));
        Step(14);
        // The original health was noted when the figure started, before the test lowered it to 1.
        Assert.Equal((false, victim.originalHealth), (victim.dead, victim.health));
        Assert.Same(victim, victim.cell!.prop);
        Assert.Equal(default, victim.Object.Find("Damage")!.Transform.LocalScale);     // it read as a new loss, turn after turn
    }

    [Fact]
    public void A_side_that_has_nobody_left_is_not_waited_for()
    {
        board.ChangeMode();
        // FindAll gives a list of its own, so Remove may take figures out of the board's list
        // during the loop.
        foreach (var figure in board.characters.FindAll(static figure => figure.team == Prop.Team.playerB)) figure.Remove();
        var (walker, goal) = (Ours(), NextTo(Ours()));
        Draw(walker.cell!, goal);
        Step(8);
        Assert.Same(goal, walker.cell);
        // The round must end although the second side never draws.
        Assert.NotEqual(GridManager.State.play, board.gameState);
    }

    [Fact]
    public void Where_nobody_is_left_somebody_comes_back_and_can_draw()
    {
        foreach (var figure in board.characters)
        {
            if (figure.team != Prop.Team.enemy) figure.respawnAfterTurns = 2;
        }

        var (walker, goal) = (Ours(), NextTo(Ours()));
        Draw(walker.cell!, goal);
        // Both sides die while the walk is under way. Die removes a figure only after 1.5 seconds,
        // well within the 14 that follow.
        foreach (var figure in board.characters.FindAll(static figure => figure.team != Prop.Team.enemy)) figure.Die();
        Step(14);
        Assert.NotEqual(GridManager.State.play, board.gameState);
        // Whichever side is to draw must have somebody on a cell, or the game would stand still.
        var side = board.gameState == GridManager.State.playerATurn ? Prop.Team.playerA : Prop.Team.playerB;
        Assert.Contains(board.cells, cell => cell.prop != null && cell.prop.team == side);
        Assert.All(board.characters.Where(static figure => figure.team != Prop.Team.enemy), static figure => Assert.True(figure.respawning));
    }

    [Fact]
    public void Who_is_touched_at_his_head_is_meant()
    {
        var walker = Ours();
        // A point 1.1 above the feet is seen over another place than the walker's own cell, yet
        // the press must pick the walker.
        var seen = Stage.Current.ScreenPoint(walker.Transform.Position + new System.Numerics.Vector3(0, 1.1f, 0));
        Input.Hands.Press(new(seen.X, seen.Y));
        world.Step(2);
        // Single also checks that the line holds exactly one cell.
        Assert.Same(walker.cell, Assert.Single(board.Line));
        var next = NextTo(walker);
        Input.Hands.Move(Seen(next));
        world.Step(2);
        Assert.Equal([walker.cell!, next], board.Line);
    }

    /// <summary>Nobody could see which colour stood behind him before he had drawn a line there.</summary>
    [Fact]
    public void Who_is_picked_up_bends_down_so_that_the_cell_behind_him_is_seen()
    {
        var walker = Ours();
        var body = walker.Object.GetInChildren<Crouching>()!.Body;
        // With one cell there is nothing to move to, so the finger just stays down on the walker.
        Drag(walker.cell!);
        Step(1);
        Assert.InRange(body.LocalScale.Y, .1f, .7f);
        Input.Hands.Release();
        Step(1);
        Assert.Equal(1, body.LocalScale.Y);
    }

    [Fact]
    public void A_lost_star_cannot_be_taken_back_at_once()
    {
        // The goal is chosen before neighbours are enraged, because NextTo passes over enraged
        // ones.
        var (victim, near) = (board.characters.First(static figure => figure.team == Prop.Team.playerB), NextTo(Ours()));
        foreach (var neighbour in board.GetDirectNeighbours(victim.cell!).Where(static cell => cell.prop != null && cell.prop.team == Prop.Team.enemy)
            .Take(2)) neighbour.prop!.enraged = true;
        (victim.health, board.p2Score) = (1, 3);
        Draw(Ours().cell!, near);
        Step(14);
        // The dropped star must still be unripe, otherwise the next line could collect it.
        Assert.Contains(board.cells, static cell => cell.prop != null && cell.prop.orb && !cell.prop.active);
    }

    /// <summary>
    /// Two moments after the draw, so that the board is changed at different stages of the turn.
    /// </summary>
    [Theory]
    [InlineData(.6f)]
    [InlineData(1.2f)]
    public void Another_board_knows_nothing_of_the_walk_on_the_last_one(float seconds)
    {
        Draw(Ours().cell!, NextTo(Ours()));
        Step(seconds);
        board.LoadLevel(board.levelNames[1]);
        Step(8);
        // Steps left over from the old walk would show here as a wrong turn, a busy board or
        // enraged enemies.
        Assert.Equal((GridManager.State.playerATurn, false), (board.gameState, board.busy));
        Assert.DoesNotContain(board.cells, static cell => cell.prop != null && cell.prop.enraged);
    }

    [Fact]
    public void A_line_under_the_finger_goes_with_its_board()
    {
        var (from, to) = (Ours().cell!, NextTo(Ours()));
        Input.Hands.Press(Seen(from));
        world.Step(2);
        Input.Hands.Move(Seen(to));
        world.Step(2);
        board.LoadLevel(board.levelNames[1]);
        world.Step(2);
        // The finger lifts only after the new board is there; the old line must not be played on
        // it.
        Input.Hands.Release();
        world.Step(2);
        Assert.Equal(GridManager.State.playerATurn, board.gameState);
        Assert.Empty(board.Line);
    }

    /// <summary>
    /// Counts ripe and unripe stars alike.
    /// </summary>
    private int Stars() => board.cells.Count(static cell => cell.prop != null && cell.prop.orb);

    private Character Ours() => board.characters.Find(static figure => figure.team == Prop.Team.playerA)!;

    /// <summary>
    /// Takes the last fitting neighbour and throws if there is none. Enraged enemies are left out.
    /// </summary>
    private Cell NextTo(Character figure) => board.GetDirectNeighbours(figure.cell!)
        .Last(static cell => cell.prop != null && cell.prop.team == Prop.Team.enemy && !cell.prop.enraged);

    private void Draw(params Cell[] line)
    {
        Drag(line);
        Input.Hands.Release();
        world.Step(2);
    }

    /// <summary>
    /// Two frames follow each touch, so that the board notices every cell in turn; moving on at
    /// once would skip some.
    /// </summary>
    private void Drag(params Cell[] line)
    {
        Input.Hands.Press(Seen(line[0]));
        world.Step(2);
        foreach (var cell in line[1..])
        {
            Input.Hands.Move(Seen(cell));
            world.Step(2);
        }
    }

    private static System.Numerics.Vector2 Seen(Cell cell)
    {
        var seen = Stage.Current.ScreenPoint(cell.Transform.Position);
        return new(seen.X, seen.Y);
    }

    /// <summary>
    /// The cast drops any part of a frame.
    /// </summary>
    private void Step(float seconds) => world.Step((int)(seconds * WorldClock.FramesPerSecond));
}
