using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

// Below: the hand and the mushrooms.
public static partial class HudDeMatch
{
    private const float espaceCartes = 152, xSuivante = -316;

    private static (Element, MainDuJoueur) Main(ViseeDeDepot visee, Image lueurCout)
    {
        var halo = new Image("effets/halo", "halo")
        {
            Anchors = Align.Bottom,
            Size = new(360, 440),
            Tint = Palette.OrClair,
            TakesInput = false,
            Active = false,
        };
        var cartes = new Carte[MesStacks.TailleMain];
        var suivante = new Carte("suivante")
        {
            Anchors = Align.Bottom,
            Position = new(xSuivante, YCartes - 8),
            Scale = new(0.66f),
            IsOutOfReach = true,
        };
        suivante.Goutte.Scale = new(1.1f);
        var main = new Element("main")
        {
            halo,
            new Label("", 21, "titre suivante")
            {
                Anchors = Align.Bottom,
                Position = new(xSuivante, YCartes + 72),
                Style = mauve,
                Text = Textes.Suivant,
            },
            suivante,
        }.FillParent();

        var joueur = new MainDuJoueur
        {
            Cartes = cartes,
            Suivante = suivante,
            SelecteurCarte = halo,
            Visee = visee,
            LueurCoutCarte = lueurCout,
        };
        for (var i = 0; i < cartes.Length; i++)
        {
            cartes[i] = new Carte($"carte {i + 1}") { Anchors = Align.Bottom, Position = new(-178 + i * espaceCartes, YCartes) };
            cartes[i].Add(new AuToucher(Prendre(joueur, i)));
            cartes[i].Add(new CarteSurvol { Visage = cartes[i].Visage });
            main.Add(cartes[i]);
        }

        main.Add(joueur);
        visee.Add(new AuToucher(joueur.Reprendre));
        return (main, joueur);
    }

    private static Action Prendre(MainDuJoueur main, int place) => () => main.Prendre(place);

    private static Element Champis()
    {
        var champis = new Element("champis") { Anchors = Align.Bottom, Position = new(0, Bas + 48) };
        var x = 330;
        foreach (var slot in GestionSpells.Slots)
        {
            if (!slot.Moi) continue;

            var bouton = BoutonChampi.Creer(slot, 92, jouable: true);
            bouton.X = x;
            x -= 104;
            champis.Add(bouton);
        }

        return champis;
    }

    private static Image PanneauBas() => new("ui/panneau-bas")
    {
        Fill = Fill.Sliced, Anchors = Anchors.AlongBottom, Pivot = Align.Bottom, SizeDelta = new(24, Bas + 12), Position = new(0, -12),
    };
}
