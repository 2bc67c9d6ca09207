/*
 * Shows one card with the number received, next to a row for each of the first givers. Populate
 * reads the static data of NotifDemandeCarte as the sheet opens, so that data must be in place
 * before AfficherFicheCartesRecues is called.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>The cards that the clan gave while the player was away, and the first who gave them.</summary>
public sealed class GestionFicheNotifDon : Sheet<GestionFicheNotifDon>
{
    private const int maxRows = 4;
    private const float rowWidth = 520;

    private readonly CardFace Carte = new(260) { HasCost = false, HasLevel = false };
    private readonly Column TextesDons = new(8);

    public GestionFicheNotifDon() : base(Texts.GiftsReceivedTitle) => Body.Add(Arrange.Zone(Theme.ContentWidth, 420).With(
        Frames.Rays(420, Palette.GoldHalo).CenteredOn(Align.Left, 180), Carte.CenteredOn(Align.Left, 180), TextesDons.At(Align.Right)));

    /// <summary>
    /// Null leaves the blocker without an action to run.
    /// </summary>
    protected override Action? BlockerAction => null;

    /// <summary>Nothing while another sheet is open.</summary>
    public static void AfficherFicheCartesRecues()
    {
        if (NbPopUps < 1) Open();
    }

    protected override void Populate()
    {
        Carte.Show(NotifDemandeCarte.no_carte, NotifDemandeCarte.isChampi).Caption = TextPresets.Times(NotifDemandeCarte.GetNombreDons());
        // Without this, rows from an earlier opening would stay above the new ones.
        TextesDons.Clear();
        // With six entries in dons only the first four get a row; the caption above takes its
        // number from GetNombreDons, not from the rows.
        foreach (var gift in NotifDemandeCarte.dons.Take(maxRows))
        {
            var text = Texts.NameAndNumber.With("nb", gift.nombre_de_cartes).With("nom", gift.nom_joueur);
            TextesDons.Add(Frames.Row(rowWidth, 96).With(
                Icons.Create("icons/gift", 56).At(Align.Left, 20, 3),
                TextPresets.Brown(text).OnOneLine(rowWidth - 112).AlignedLeft().Plain().At(Align.Left, 88, 3)));
        }
    }
}
