namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;

/// <summary>Who waits at the end of a level. In the level itself he looks over its edge already.</summary>
/// <param name="Mouth">It opens when food comes, and is where the food goes.</param>
internal sealed record Boss(string Icon, Func<SceneObject> Figure, Vector3 Mouth)
{
    /// <summary>How much of his height looks over the edge of a level.</summary>
    public float Sunk { get; init; } = 1.1f;

    /// <summary>Against how he was made: all of them shall fill the picture.</summary>
    public float Size { get; init; } = 1;

    public static readonly Boss
        Cat = new("Paw", static () => GreedyCat.Create(), new(0, 2.36f, -2.1f)) { Sunk = .4f },
        Boar = new("Boar", static () => BossFigures.Boar(), new(0, 2.15f, -4.6f)) { Sunk = .7f, Size = .92f },
        Teddy = new("Teddy", static () => BossFigures.Teddy(), new(0, 2.36f, -1.66f)) { Size = 1.2f },
        Kraken = new("Kraken", static () => BossFigures.Kraken(), new(0, 1.0f, -1.6f)) { Size = .98f },
        Dragon = new("Dragon", static () => BossFigures.Dragon(), new(0, 2.9f, -4.85f)) { Sunk = .7f };

    public Template<BossVisual> Template => new(() =>
    {
        var moves = FightClips.Boss();
        var target = new SceneObject("Target", Mouth * Size);
        return new SceneObject("Boss")
        {
            new BossVisual { TargetPoint = target.Transform, _animator = moves }, moves, new Fed { Icon = Icon }, target, Rigged(),
        };
    });

    /// <summary>Watches greedily what is eaten before his eyes.</summary>
    public SceneObject Onlooker(float x, float z) =>
        new(Icon + " Looks On", new Vector3(x, 0, z)) { FightClips.Boss(), Rigged(), new LooksOn { Sunk = Sunk } };

    private SceneObject Rigged()
    {
        var figure = Figure();
        figure.Transform.LocalPosition *= Size;
        figure.Transform.LocalScale *= Size;
        return new("Rig") { figure, new SceneObject("Maw", Mouth * Size, scale: 0) { BossFigures.Maw.Drawn() } };
    }

    /// <summary>
    /// Goes along the edge with whoever eats there: he misses no bite, and nobody forgets him. He stands aside, where the picture has more room and
    /// no number hides his face, but never so far that it cuts it; and while one sees little above the edge, he is no taller than that.
    /// </summary>
    private sealed class LooksOn : Component
    {
        private const float Share = .82f, PerSecond = 5, Inwards = 3, Beside = 1.6f, Wide = 2.1f, Tall = 5, Smallest = .5f, Largest = 1.25f;

        /// <summary>By his own size the eater is so far out of the middle before his boss changes sides.</summary>
        private const float OutOfMiddle = .2f;

        private float size = Largest, side = 1;

        /// <summary>What of him is below the edge.</summary>
        public required float Sunk { get; init; }

        protected override void OnUpdate()
        {
            if (Scenes.Find<MunchSwellPlayerVisual>() is not { } eater || eater == null) return;
            var place = Transform.Position;
            float middle = Stage.Current.Camera.Position.X, room = MathF.Max(InPicture.HalfWidthAt(place) - Wide * size, 0),
                aside = eater.Transform.Position.X - middle, eaters = eater.Transform.LocalScale.X;
            if (MathF.Abs(aside) > eaters * OutOfMiddle) side = -MathF.Sign(aside);
            float goal = eater.Transform.Position.X * Share + side * eaters * Beside;
            size = size.Nearing(Math.Clamp(InPicture.RoomAbove(place) / (Tall - Sunk), Smallest, Largest), PerSecond);
            Transform.LocalScale = new(size);
            Transform.Position = place with { X = Math.Clamp(place.X.Nearing(goal, PerSecond), middle - room, middle + room), Y = -Sunk * size };
            Transform.Angles = new(0, (Transform.Position.X - eater.Transform.Position.X) * Inwards, 0);
        }
    }

    /// <summary>Swells with every bite, and is showered with confetti when he has had enough.</summary>
    private sealed class Fed : Component
    {
        private const float Most = .42f, PerSecond = 4;

        private BossVisual boss = null!;
        private MunchSwellBossUiRoot? meter;
        public required string Icon { get; init; }
        private float size = 1;
        private bool isDone;

        protected override void OnStarted() => boss = Object.Require<BossVisual>();

        protected override void OnUpdate()
        {
            if (meter == null)
            {
                meter = Scenes.Find<MunchSwellBossUiRoot>();
                if (meter != null) meter.Object.FindDeep(PlayScreens.BossPicture)!.Require<Image>().Sprite = Icon;
            }

            float eaten = meter == null ? 0 : 1 - meter._bossHpSlider.Value;
            size += (1 + eaten * Most - size) * Clock.Share(PerSecond);
            Transform.LocalScale = new(size, 1 + (size - 1) * .35f, size);
            if (isDone || !boss.IsDead) return;
            isDone = true;
            MunchEffects.Triumph.Create(Transform.Position + new Vector3(-3, 1, -3), Quaternion.Identity);
            MunchEffects.Triumph.Create(Transform.Position + new Vector3(3, 1, -3), Quaternion.Identity);
        }
    }
}
