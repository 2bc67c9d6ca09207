/*
 * Shows a randomly drawn fruit card with its picture, name and description on the loading screen.
 * The nested Tour component keeps the time and calls Suivant on its owner, either when six seconds
 * have run out or on a click.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Introduces a card to those who wait; touched, the next one.</summary>
public sealed class Conseil : Image
{
    private const float duree = 6;
    /// <summary>
    /// Gives 1 to 37, both included. NOMS_FRUITS and DESCRIPTIONS_FRUITS need an entry for each of
    /// these numbers, as Suivant looks them up unchecked.
    /// </summary>
    private static readonly int[] presentes = [.. Enumerable.Range(1, 37)];

    private readonly Image visage = new("") { Anchors = Align.Left, Position = new(66, 0), Size = new(104), KeepsShape = true };
    private readonly Label texte = new(size: 20)
    {
        Alignment = Align.Left,
        Font = Fonts.Body,
        Style = TextStyle.Plain with { Color = Palette.Brun },
        MinFontSize = 14,
    };

    public Conseil() : base("ui/cadre-creme", "conseil")
    {
        Fill = Fill.Sliced;
        Size = new(600, 118);
        Add(visage);
        Add(texte.FillParent(130, 20, 24, 14));
        Add(new Tour());
    }

    private void Suivant()
    {
        var fruit = VisualRandom.Of(presentes);
        visage.Source = HelperImagesFruits.GetSpriteCarteFruit(fruit);
        texte.Text = $"<b>{ModelTexte.GetTexte(ModelTexte.NOMS_FRUITS[fruit])}</b>\n{ModelTexte.GetTexte(ModelTexte.DESCRIPTIONS_FRUITS[fruit])}";
    }

    private sealed class Tour : Component<Conseil>
    {
        private float reste;

        // Those of the last wait may have been in another language.
        protected override void OnEnable() => reste = 0;

        protected override void OnUpdate()
        {
            // Unscaled time keeps the cards changing even when Time.Scale is 0. After OnEnable the
            // rest is 0, so the first update already draws a card.
            if ((reste -= Time.UnscaledDelta) <= 0) Changer();
        }

        protected override void OnClick() => Changer();

        private void Changer()
        {
            // A click restarts the full six seconds as well, so a card just asked for is not
            // replaced at once.
            reste = duree;
            Owner.Suivant();
        }
    }
}
