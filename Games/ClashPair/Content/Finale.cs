namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>At the end the lake belongs to those in the last picture: nobody else looks into it from the side, or stands behind the words.</summary>
internal sealed class Finale : Component
{
    /// <summary>Half as wide is the lane before him: row after row, the imps would hide him from below.</summary>
    private const float Lane = 1.2f;

    /// <summary>What is only of use as long as one plays.</summary>
    private static readonly string[] Marks = ["Choose", "Heart"];

    private bool isOver;

    public required GridManager Grid { get; init; }

    /// <summary>Every end, with who is in its picture.</summary>
    public required (SceneObject Screen, Func<IEnumerable<SceneObject>> Heroes)[] Pictures { get; init; }

    /// <summary>Who watches, and what drifts before the board.</summary>
    public required IReadOnlyList<SceneObject> Others { get; init; }

    protected override void OnUpdate()
    {
        var (screen, heroes) = Array.Find(Pictures, static picture => picture.Screen.ActiveSelf);
        if (isOver == (screen != null)) return;
        isOver = !isOver;
        foreach (var other in Others) other.SetActive(!isOver);
        if (!isOver) return;        // the next board brings its own people
        var shown = heroes().ToList();
        foreach (var one in Grid.characters)
            if (one.team != Prop.Team.enemy) one.Object.SetActive(shown.Contains(one.model));
        foreach (var hero in Grid.characters)
            if (shown.Contains(hero.model)) Present(hero, screen!.Require<EndScreen>().IsVictory);
    }

    private void Present(Character hero, bool isVictory)
    {
        if (isVictory) hero.Object.Require<WalkLook>().Cheer(float.PositiveInfinity);
        foreach (string mark in Marks) hero.Object.FindDeep(mark)!.SetActive(false);
        foreach (var cell in Grid.cells)
            if (cell.prop != null && cell.prop != hero && Hides(cell.Transform.Position - hero.Transform.Position)) cell.prop.Object.SetActive(false);
    }

    private static bool Hides(Vector3 way) => MathF.Abs(way.X) < Lane && way.Z < 0;
}
