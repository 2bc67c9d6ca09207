/*
 * Assembles the basket from its drawn parts and makes the fruit hop. The nested Main component
 * starts a hop of a random fruit at random intervals, and a press makes the nearest one hop with a
 * sound. Both ways end in Sauter, which plays the squash, the jump and the landing as one
 * sequence.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>The basket of the loading screen: its fruit hop by themselves, and when they are touched.</summary>
public sealed class PanierDeFruits : Element
{
    private static readonly string[] fruits = ["banane", "ananas", "poire", "fraise", "myrtille", "pomme", "orange"];
    private static readonly string[] autour = ["champignon", "citron"];

    private readonly SceneObject[] sauteurs;

    public PanierDeFruits() : base("panier")
    {
        var panier = Dessin.Monter("chargement/panier", ["anse", .. fruits, "osier", "ruban", .. autour]);
        // Handle, wicker and ribbon are left out by name and never hop. The array must not be
        // empty, as SousLePointeur reads its first entry.
        sauteurs = [.. panier.Children.Where(partie => fruits.Contains(partie.Name) || autour.Contains(partie.Name))];
        Size = new(1000, 926);
        Pivot = Align.Bottom;
        panier.Y = 463;
        Add(panier);
        Add(new Main());
    }

    private void Sauter(SceneObject fruit)
    {
        // Finishes a hop still under way, so that the position read next is the resting place.
        // Otherwise a quick second press would make the fruit land in mid-air.
        fruit.CompleteTweens();
        var (place, hauteur) = (fruit.Position, VisualRandom.Between(0.6f, 1.1f));
        new Sequence(fruit)
            .Add(fruit.ScaleTo(new Vector2(1.12f, 0.84f), 0.1f, Ease.OutQuad))
            .Add(fruit.ScaleTo(new Vector2(0.93f, 1.1f), 0.12f, Ease.OutQuad))
            .Together(fruit.JumpTo(place, hauteur, 0.5f))
            .Add(fruit.ScaleTo(new Vector2(1.1f, 0.88f), 0.08f))
            .Add(fruit.ScaleTo(1, 0.16f, Ease.OutBack))
            .Start();
    }

    private SceneObject SousLePointeur()
    {
        // The fruit's positions are relative to their common parent, so the pointer is brought
        // into that space before distances are compared. The nearest fruit is taken however far
        // away it is.
        var point = sauteurs[0].Parent!.FromScreen(Input.Pointer.Position);
        return sauteurs.MinBy(fruit => Vector2.DistanceSquared(fruit.Position + new Vector2(0, 0.9f), point))!;
    }

    private sealed class Main : Component<PanierDeFruits>
    {
        private float prochain = 0.4f;

        protected override void OnUpdate()
        {
            // The first hop comes after 0.4 seconds, later ones 0.35 to 0.9 seconds apart; a press
            // does not change this count.
            if ((prochain -= Time.UnscaledDelta) > 0) return;

            prochain = VisualRandom.Between(0.35f, 0.9f);
            Owner.Sauter(VisualRandom.Of(Owner.sauteurs));
        }

        protected override void OnPointerDown()
        {
            var fruit = Owner.SousLePointeur();
            Owner.Sauter(fruit);
            SoundManager.CallSound(_IDSon.Pouf1);
        }
    }
}
