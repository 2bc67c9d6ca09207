using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>
/// The fighters or the mushroom of an upgraded card, on the ground where pots open. Its place is the ground under their feet.
/// </summary>
internal sealed class UpgradedFighters : Element
{
    private const float maxSize = 2, maxWidth = 860, spacing = 0.8f, depthStep = 14;

    /// <summary>How many of a larger group are shown.</summary>
    private const int maxCount = 5;

    private readonly Image ground = new("opening/ground") { Size = new(1800, 800), Pivot = Align.Top, Y = 50, Alpha = 0 };
    private readonly List<IdleFighter> fighters = [];
    private readonly ModelFruitJoueur card;
    private readonly string drawing;
    private readonly float height;

    /// <param name="height">What is free above the ground.</param>
    public UpgradedFighters(ModelFruitJoueur card, float height) : base("featured")
    {
        this.card = card;
        this.height = height;
        drawing = CardFace.GetPicture(card.id, card.isChampi());
        IgnoresPointer = true;
        Add(ground);
        Pictures.ReadAhead(card.isChampi() ? [$"{drawing}#*"] : IdleFighter.Images(card.id));
    }

    public void Enter()
    {
        var area = Pictures.Get(drawing).Area;
        var count = Math.Min(maxCount, 1 + (card.modelFruit?.quantite_spawn ?? 0));
        var step = area.Width * spacing;
        var size = Math.Min(Math.Min(maxSize, height / area.Height), maxWidth / (area.Width + (count - 1) * step));

        // Those at the sides stand behind.
        foreach (var offset in Enumerable.Range(0, count).Select(i => i - (count - 1) / 2f).OrderByDescending(Math.Abs))
        {
            var fighter = card.isChampi() ? IdleFighter.CreateMushroom(card.id, size) : new(card.id, size, facesLeft: false);
            fighter.StrikesOnDemand = true;
            fighter.Position = new(offset * step * size, Math.Abs(offset) * depthStep);
            fighters.Add(fighter);
            Add(fighter);
            fighter.PopIn();
        }

        ground.FadeTo(1, 0.3f);
    }

    public void Strike() => fighters.ForEach(static fighter => fighter.Strike());
}
