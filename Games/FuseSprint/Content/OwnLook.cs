namespace Quandrel.FuseSprint.Content;

using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Marks the player's own runner. When another takes him in, or runs on without him, that one wears his face and his cap from then on,
/// and is the player's own.</summary>
public sealed class OwnLook : Component
{
    /// <summary>Seconds after which he is inside the other, and nobody sees him change.</summary>
    private const float Inside = .24f;

    private static readonly string[] Head = ["Face", "Hair", "Hat"], Arms = ["Arm.L", "Arm.R"];

    private float _since;

    protected override void OnUpdate()
    {
        if (FindHeir() is not { } heir) return;
        foreach (string part in Head) Give(part, heir.Object);
        foreach (string part in Arms) Give(part, heir.Object);
        heir.Object.Add(new OwnLook());
        Remove();
    }

    private RunnerCharacter? FindHeir()
    {
        if (Object.Require<RunnerCharacter>().HasDied) return Scenes.Find<CharacterEngine>() is { } row ? row.Median : null;
        return Transform.Parent?.Object.Get<RunnerCharacter>() is { } taker && (_since += Clock.Delta) >= Inside ? taker : null;
    }

    private void Give(string name, SceneObject heir)
    {
        var figure = heir.FindDeep("Figure")!;      // not all of the heir: by now he carries the player, too
        var part = figure.FindDeep(name);
        if (part == null)
        {
            var face = figure.FindDeep("Face")!;
            face.Parent!.Add(part = new SceneObject(name, face.Transform.LocalPosition));
        }

        var theirs = part.Get<MeshRenderer>();
        if (theirs == null) part.Add(theirs = new MeshRenderer());
        var own = Object.FindDeep(name);
        var mine = own == null ? null : own.Get<MeshRenderer>();
        if (mine == null) theirs.Mesh = null;
        else (theirs.Mesh, theirs.Colour, theirs.SecondColour, theirs.Coated) = (mine.Mesh, mine.Colour, mine.SecondColour, mine.Coated);
    }
}
