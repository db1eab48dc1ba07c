namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>At the end whoever has won stands on the castle, above all who fill the board.</summary>
internal sealed class Finale : Component
{
    private const float Apart = 1.7f, Grown = 1.6f, Before = -.3f;

    /// <summary>What is only of use as long as one plays.</summary>
    private static readonly string[] Marks = ["Choose", "Heart"];

    private bool isOver;

    public required GridManager Grid { get; init; }
    public required Transform Castle { get; init; }

    /// <summary>Who watches from before the board: the last picture would cut them in two.</summary>
    public required SceneObject Watchers { get; init; }

    /// <summary>Every end, with who is in its picture.</summary>
    public required (SceneObject Screen, Func<IEnumerable<SceneObject>> Heroes)[] Pictures { get; init; }

    protected override void OnUpdate()
    {
        var (screen, heroes) = Array.Find(Pictures, static picture => picture.Screen.ActiveSelf);
        if (isOver == (screen != null)) return;
        isOver = !isOver;
        Watchers.SetActive(!isOver);
        if (!isOver) return;        // the next board brings its own people
        var shown = heroes().ToList();
        var ours = Grid.characters.FindAll(one => shown.Contains(one.model));
        foreach (var one in Grid.characters)
            if (one.team != Prop.Team.enemy && !ours.Contains(one)) one.Object.SetActive(false);
        for (int i = 0; i < ours.Count; i++)
        {
            var hero = ours[i].Object;
            hero.Transform.Position = Castle.Position + new Vector3((i - (ours.Count - 1) / 2f) * Apart, 0, Before);
            hero.Transform.LocalScale = new(Grown);
            foreach (string mark in Marks) hero.FindDeep(mark)!.SetActive(false);
            if (screen!.Require<EndScreen>().IsVictory) hero.Require<WalkLook>().Cheer(float.PositiveInfinity);
        }
    }
}
