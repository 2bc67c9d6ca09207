/*
 * Shows the opponent's nectar twice: in a small flask with a number, and in a bar. The bar is a
 * JaugeElixir that reads its gauge by itself; this component reads the count on each update and
 * passes changes to the number and to Vague.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The opponent's nectar: a flask in which it laps, with its number, and beside it the bar.</summary>
public sealed class OngletNectar : Component
{
    private int lastActualisationElixir = -1;

    public required Element Fiole { get; init; }
    public required Vague Vague { get; init; }
    public required Label TexteNectar { get; init; }

    public static Element Creer()
    {
        var vague = Vague.Creer();
        var nombre = new Label("", 62, "nectar");
        var fiole = new Element("fiole") { vague.Owner, new Image("ui/fiole") { Size = new(124) }, nombre };
        var barre = JaugeElixir.Creer(PartieController.JaugeJ2, largeur: 88, hauteur: 24, avecGoutte: false);
        barre.Owner.Position = new(20, -12);
        // Replaces the place that JaugeElixir.Creer gave the signs, so it must come after that
        // call.
        barre.Signes.Position = new(-34, 26);
        return new Element("info")
        {
            barre.Owner,
            new Element("place") { X = -48, Scale = new(0.42f), Contents = { fiole } },
            new OngletNectar { Fiole = fiole, Vague = vague, TexteNectar = nombre },
        };
    }

    protected override void OnUpdate() => GestionNectarOnglet(PartieController._quantityElixirJ2);

    private void GestionNectarOnglet(int quantite)
    {
        // A change that comes while Stop is set is not recorded, so it would still be drawn if
        // Stop were cleared.
        if (quantite == lastActualisationElixir || PartieController.Stop) return;

        // Only a gain makes the flask jump, spending does not; the first count does too, being
        // above -1.
        if (quantite > lastActualisationElixir) Fiole.Sursauter(1.2f);
        lastActualisationElixir = quantite;
        TexteNectar.Text = JaugeElixir.Nombre(quantite);
        // The cast keeps the fraction, which a division of two ints would drop.
        Vague.RepositionneVagues(quantite / (float)JaugeNectar._maxElixir);
    }
}
