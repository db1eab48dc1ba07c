/*
 * Turns the finger into a line and keeps track of whose turn it is. OnUpdate passes the pointer to
 * Press, Drag and Release; a line of two or more cells goes into the movePath of activeCharacter,
 * and FinishDrawing either waits for the other side's line or calls GoToPlay. The walk then runs
 * in the routine, and nextTurn picks the side that goes on. selectedCells is null between touches,
 * and gameState is play from GoToPlay until nextTurn.
 */
namespace Quandrel.ClashPair;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whose turn it is, and the line that is being drawn.</summary>
public sealed partial class GridManager
{
    private const float Reach = .65f, Chosen = 1.3f, Pressed = .8f;
    private const float HeadHeight = .78f, HeadWidth = .42f;
    private const int LongestRest = 3;

    /// <summary>From the point of the board under the finger to the cell that it holds by the head; and that point.</summary>
    private Vector3 grip, pressedAt;

    public State gameState = State.playerATurn;
    public bool busy, simultaneousMode, singlePlayerMode, firstTurn = true;
    /// <summary>
    /// The side whose line started the last walk; nextTurn works out the next side from it.
    /// </summary>
    public State previousPlayerTurn = State.playerATurn;
    public int p1Score, p2Score, winScore = 5;

    private UIManager ui = null!;

    /// <summary>The walk and all that comes after it, up to the next turn.</summary>
    private Routine? playing;

    private bool dragging, lineFinished;

    /// <summary>The character's own cell first.</summary>
    private List<Cell>? selectedCells;

    /// <summary>
    /// Steps less the armour of a rival at the end, for show: four pests and a rival with armour 2
    /// give 4 - 2 + 1 = 3. The blow itself is worked out in Step.
    /// </summary>
    private int attackPower;
    private Character? activeCharacter;
    private Block.Type lineType;

    public enum State
    {
        playerATurn = 0,
        playerBTurn = 1,
        play = 2,
    }

    public IReadOnlyList<Cell> Line => selectedCells ?? [];

    /// <summary>
    /// In State.play this gives playerB, so callers that care test for play themselves.
    /// </summary>
    private Prop.Team CurrentTeam => gameState == State.playerATurn ? Prop.Team.playerA : Prop.Team.playerB;

    public void UpdateScoreText() => ui.ShowScores($"{p1Score}/{winScore}", $"{p2Score}/{winScore}");

    public void ShowActiveTeamSelectableIndicators()
    {
        foreach (var character in characters)
        {
            FaceViewer(character);
            if (character.selectableIndicator != null)
                character.selectableIndicator.SetActive(gameState != State.play && character.team == CurrentTeam);
        }
    }

    /// <summary>One line each in turn, or both lines at once.</summary>
    public void ChangeMode()
    {
        simultaneousMode = !simultaneousMode;
        ui.modeText.Text = simultaneousMode ? "Simultaneous" : "Single Turn";
    }

    /// <summary>
    /// Resets scores and turn, not the pieces. busy has to be cleared here because a walk stopped
    /// by LoadLevel never reaches nextTurn.
    /// </summary>
    public void ResetGame()
    {
        (gameState, p1Score, p2Score, busy) = (State.playerATurn, 0, 0, false);
        UpdateScoreText();
        ui.cursor.SetActive(false);
        ShowActiveTeamSelectableIndicators();
        ui.SetBanner(gameState);
    }

    protected override void OnStarted()
    {
        // Must come first, since ResetGame and LoadLevel both write to ui.
        ui = UIManager.instance!;
        (simultaneousMode, firstTurn) = (false, true);
        ResetGame();
        // A board that already has cells just gets its enemies; otherwise the first named level is
        // loaded, and with no names the board stays empty.
        if (cells.Count > 0) PopulateEnemies();
        else if (levelNames.Length > 0) LoadLevel(levelNames[0]);
    }

    protected override void OnUpdate()
    {
        if (busy) return;
        var finger = Input.Pointer;
        if (finger.IsPressed && !Input.IsOverElement(finger.Position)) Press(finger.Position);
        if (finger.IsHeld && dragging) Drag(finger.Position);
        // Press leaves an empty list even when it hits nothing, so Release still runs and brings
        // the indicators back.
        if (finger.IsReleased && selectedCells is not null) Release();
    }

    private Vector3 CursorHitPoint(Vector2 position)
    {
        var ray = Stage.Current.ScreenRay(position);
        return ray.At(ray.ToHeight(Transform.Position.Y) ?? 0);
    }

    private Cell? CellAt(Vector3 point)
    {
        // The grid lies flat: its Z is the y of the board. A point beside the board gives null.
        var cell = grid.CellAt(point with { Y = Transform.Position.Y });
        return GetCell(new(cell.X, cell.Z, 0));
    }

    private void Press(Vector2 position)
    {
        ui.BeginLine();
        foreach (var character in characters)
            if (character.selectableIndicator != null) character.selectableIndicator.SetActive(false);
        (lineFinished, attackPower, activeCharacter, selectedCells) = (false, 0, null, []);
        var point = CursorHitPoint(position);
        var cell = CellAt(point);
        (grip, pressedAt) = (default, point);
        // The cell under the finger wins if it holds a piece of the side whose turn it is;
        // otherwise a touched head counts, and grip remembers how far its cell lies from the
        // finger.
        if ((cell == null || cell.prop == null || cell.prop.team != CurrentTeam) && UnderFinger(position) is var touched && touched != null)
            (cell, grip) = (touched, touched.Transform.Position - point);
        if (cell == null || cell.prop is not Character pressed) return;
        activeCharacter = pressed;
        if (gameState == State.play || pressed.team != CurrentTeam || pressed.dying) return;
        selectedCells.Add(cell);
        (lineType, dragging) = (Block.Type.joker, true);
        pressed.Transform.LocalScale = new(Chosen);
    }

    /// <summary>A figure rises over the cell behind it: who is touched at his head is meant as well.</summary>
    private Cell? UnderFinger(Vector2 position)
    {
        foreach (var one in characters)
        {
            if (one.team != CurrentTeam || one.cell == null) continue;
            // The reach around the head is measured on the screen, so it grows and shrinks with
            // the figure as the camera sees it.
            Vector3 head = one.Transform.Position + new Vector3(0, HeadHeight, 0), seen = Stage.Current.ScreenPoint(head),
                side = Stage.Current.ScreenPoint(head + Stage.Current.Camera.Right * HeadWidth);
            if (Vector2.Distance(position, new(seen.X, seen.Y)) < side.X - seen.X) return one.cell;
        }

        return null;
    }

    private void Release()
    {
        dragging = false;
        var line = selectedCells!;
        // Cleared before FinishDrawing, so Line is already empty when the turn changes; the local
        // list goes on to the path and the display.
        selectedCells = null;
        foreach (var cell in line)
            if (cell.block != null) cell.block.Transform.LocalScale = Vector3.One;
        // One cell means that the piece was picked up and put down again: no turn is used.
        if (line.Count > 1)
        {
            activeCharacter!.movePath.AddRange(line);
            FinishDrawing(line);
        }
        else ShowActiveTeamSelectableIndicators();

        if (activeCharacter != null) activeCharacter.Transform.LocalScale = Vector3.One;
        ui.EndLine();
    }

    /// <summary>Also the one under the finger, and the one that waits for the other side.</summary>
    private void DropLines()
    {
        (dragging, selectedCells, activeCharacter, firstTurn) = (false, null, null, true);
        ui.EndLine();
        ui.HideLastLine();
    }

    private void FinishDrawing(List<Cell> line)
    {
        // No second line is awaited when the other side has nobody on the board to draw for.
        if (singlePlayerMode || !simultaneousMode || !HasPieces(gameState == State.playerATurn ? Prop.Team.playerB : Prop.Team.playerA))
        {
            previousPlayerTurn = gameState;
            GoToPlay();
        }
        else if (firstTurn)
        {
            firstTurn = false;
            gameState = gameState == State.playerATurn ? State.playerBTurn : State.playerATurn;
            ui.SetBanner(gameState);
            ShowActiveTeamSelectableIndicators();
            ui.ShowLastLine(line);
        }
        else
        {
            // The side that closes a round opens the next one: A then B, B then A, A then B.
            previousPlayerTurn = gameState == State.playerATurn ? State.playerATurn : State.playerBTurn;
            GoToPlay();
        }
    }

    private void Drag(Vector2 position)
    {
        var point = CursorHitPoint(position);
        // The full offset holds at the pressed point, half of it after half a unit and none from
        // one unit on, so the line moves smoothly from the head to the ground.
        point += grip * MathF.Max(0, 1 - Vector3.Distance(point, pressedAt));        // one cell further on, it means what it lies on
        var cell = CellAt(point);
        if (cell == null || Vector3.Distance(point, cell.Transform.Position) >= Reach || cell.block == null || cell.prop == null) return;
        var line = selectedCells!;
        // Diagonals count as neighbours. The last cell itself does not, so a resting finger
        // changes nothing, and a cell that was skipped cannot be jumped.
        if (!CellsAreNeighbors(line[^1], cell)) return;
        // Going back one cell takes the last step away; touching an earlier cell of the line does
        // nothing. After a rival this is the sole move left.
        if (lineFinished || line.Contains(cell))
        {
            if (line.Count < 2 || line[^2] != cell) return;
            // Gives back the armour that was taken off when the rival joined; the step itself goes
            // in RemoveLastCellFromLine.
            if (lineFinished && line[^1].prop != null) attackPower += (int)line[^1].prop!.armor;
            RemoveLastCellFromLine();
            return;
        }

        var prop = cell.prop;
        if (prop.orb)
        {
            if (!prop.active)
            {
                Refused?.Invoke(cell);
                return;
            }

            // After a star the line may go on in any colour.
            lineType = Block.Type.joker;
        }
        else if (prop.attackable && prop.team != Prop.Team.enemy)
        {
            // A piece of one's own side blocks the way without a Refused event. A rival may be
            // reached on any colour, but ends the line.
            if (prop.team == activeCharacter!.team) return;
            ui.cursorAttackIcon.SetActive(true);
            attackPower -= (int)prop.armor;
            lineFinished = true;
        }
        else if (lineType == Block.Type.joker) lineType = cell.block.type;
        else if (cell.block.type != lineType)
        {
            Refused?.Invoke(cell);
            return;
        }

        AddCellToLine(cell);
    }

    private void AddCellToLine(Cell cell)
    {
        // Drag has made sure that the cell has both ground and a prop.
        ui.cursor.SetActive(true);
        cell.block!.Transform.LocalScale = new(Pressed);
        if (cell.prop!.team == Prop.Team.enemy) cell.prop.anim.Play("Selected");
        selectedCells!.Add(cell);
        attackPower++;
        ui.ShowLine(selectedCells, attackPower);
        LineGrown?.Invoke(selectedCells.Count - 1);
    }

    /// <summary>The finger lies on a neighbour that cannot join the line: another colour, or a star that is not ripe.</summary>
    public event Action<Cell>? Refused;

    /// <summary>With its number of steps, also when it is taken back.</summary>
    public event Action<int>? LineGrown;

    private void RemoveLastCellFromLine()
    {
        var line = selectedCells!;
        lineFinished = false;
        ui.cursorAttackIcon.SetActive(false);
        // line[^2] is about to be the end of the line. If it is the walker's own cell or a star,
        // any colour may follow. With own cell, groundA, star, groundB: taking back groundB leaves
        // the colour free, taking back the star makes it groundA again.
        bool isFree = line.Count < 3 || (line[^2].prop != null && line[^2].prop!.orb);
        lineType = isFree ? Block.Type.joker : line[^2].block!.type;
        var last = line[^1];
        last.block!.Transform.LocalScale = Vector3.One;
        if (last.prop != null && last.prop.team == Prop.Team.enemy) last.prop.anim.Play(last.prop.enraged ? "Enraged" : "Idle");
        line.RemoveAt(line.Count - 1);
        attackPower--;
        ui.ShowLine(line, attackPower);
        LineGrown?.Invoke(line.Count - 1);
    }

    private void GoToPlay()
    {
        ui.HideLastLine();
        // Set before the indicators are refreshed, because State.play is what hides them.
        gameState = State.play;
        ui.SetBanner(gameState);
        ShowActiveTeamSelectableIndicators();
        (playing ??= new(this)).Start(MoveCharacters);
    }

    private void nextTurn()
    {
        // Taking turns, the other side follows. In simultaneous mode the side that drew last
        // begins.
        gameState = singlePlayerMode ? State.playerATurn
            : simultaneousMode ? previousPlayerTurn == State.playerATurn ? State.playerATurn : State.playerBTurn
            : previousPlayerTurn == State.playerATurn ? State.playerBTurn : State.playerATurn;
        busy = false;
        // May hand the turn to the other side, so it runs before the banner and the indicators are
        // set.
        CheckIfPlayerHasCharacters();
        CheckEndCondition();
        ShowActiveTeamSelectableIndicators();
        firstTurn = true;
    }

    private bool HasPieces(Prop.Team team) => cells.Exists(cell => cell.prop != null && cell.prop.team == team);

    private void CheckIfPlayerHasCharacters()
    {
        if (HasPieces(CurrentTeam)) return;
        if (singlePlayerMode)
        {
            // Without pieces the single player loses, unless the winning score is already reached.
            if (p1Score < winScore) ui.playerBVictoryMessage.SetActive(true);
            return;
        }

        // The turn passes to the other side. If that one has nobody either, up to three rounds of
        // waiting are run off at once: with 2 turns left, two calls count down and the third
        // brings the piece back.
        gameState = gameState == State.playerATurn ? State.playerBTurn : State.playerATurn;
        for (int turn = 0; turn < LongestRest && !HasPieces(CurrentTeam); turn++) RespawnCharacters();      // nobody else could end this turn
    }

    private void CheckEndCondition()
    {
        // Both can reach the score in the same walk, which is a draw.
        var message = (p1Score >= winScore, p2Score >= winScore) switch
        {
            (true, true) => ui.drawMessage,
            (true, false) => ui.playerAVictoryMessage,
            (false, true) => ui.playerBVictoryMessage,
            _ => null,
        };
        if (message == null) ui.SetBanner(gameState);
        else message.SetActive(true);
    }
}
