namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>At the end the lake belongs to those in the last picture: nobody else looks into it from the side, or stands behind the words.</summary>
internal sealed class Finale : Component
{
    private bool isOver;

    public required GridManager Grid { get; init; }

    /// <summary>Every end, with who is in its picture.</summary>
    public required (SceneObject Screen, Func<IEnumerable<SceneObject>> Heroes)[] Pictures { get; init; }

    /// <summary>Those who watch.</summary>
    public required SceneObject Rivals { get; init; }

    protected override void OnUpdate()
    {
        var (screen, heroes) = Array.Find(Pictures, static picture => picture.Screen.ActiveSelf);
        if (isOver == (screen != null)) return;
        isOver = !isOver;
        Rivals.SetActive(!isOver);
        if (!isOver) return;        // the next board brings its own people
        var shown = heroes().ToList();
        foreach (var one in Grid.characters)
            if (one.team != Prop.Team.enemy) one.Object.SetActive(shown.Contains(one.model));
    }
}
