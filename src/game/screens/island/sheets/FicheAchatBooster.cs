/*
 * Sells boosters, with one row and one price button for each entry of OffresBooster. Populate
 * rebuilds the rows, then the base refresh has ShowValues fill in the owned counts and prices. A
 * purchase ends in EndAction, which refreshes the sheet and explains a refusal.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Island;

public sealed class FicheAchatBooster : IslandSheet<FicheAchatBooster>
{
    private readonly Column rows = new(12);
    /// <summary>
    /// The index is the booster number, shared by the parameters, the purchase and the list of
    /// owned boosters.
    /// </summary>
    private readonly List<(BoosterRow Row, PriceButton Price, int Gems)> offers = [];

    public FicheAchatBooster() : base(Texts.BuyBoosters, showsGems: true) =>
        Body.With(TextPresets.Brown(Texts.BoostersText).AsParagraph(), rows);

    public static void AfficherFicheBooster() => Open();

    protected override void Populate()
    {
        rows.Clear();
        offers.Clear();
        foreach (var (number, offer) in ModelPaiements.OffresBooster.Index())
        {
            var price = new PriceButton(() => Buy(number), 260, 108);
            offers.Add((new(ParamsBoutique.GetOffreBooster(number), price), price, offer.gems));
            rows.Add(offers[^1].Row);
        }

        // Comes last because it runs ShowValues, which needs the new rows.
        base.Populate();
    }

    protected override void ShowValues()
    {
        foreach (var (number, (row, price, gems)) in offers.Index())
        {
            // A number past the end of the owned list counts as 0.
            row.Owned = ModelIleAuxChampis.ListeBoosters.ElementAtOrDefault(number);
            price.Show(gems, Icons.Gem, ModelJoueur.gem >= gems);
        }
    }

    private void Buy(int number) => ActionsBoutique.AchatBooster(number, reply =>
    {
        Log.Write($"retour achat boost {reply}");
        EndAction(IslandRefusal.Of(reply));
        // The reply may come after the sheet has gone, when there is no row left to jolt.
        if (IsDestroyed || reply != StatusAchatBooster.success) return;

        SoundManager.CallSound(_IDSon.BoutonAchat);
        offers[number].Row.Celebrate();
    });
}
