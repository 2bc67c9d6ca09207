using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The opponent's nectar and mushrooms. They stay behind the title until the match reveals them.</summary>
public sealed class OngletsAdverses : Component
{
    private const float glisse = 0.75f;

    private bool montres;
    private int nectar = -1;

    public required Label Nectar { get; init; }
    public required Element Goutte { get; init; }

    /// <summary>Where they hang when they are shown, and how far they are drawn in.</summary>
    public required float Y { get; init; }
    public required float Cache { get; init; }
    public required PanneauEspion Espion { get; init; }

    protected override void OnStart()
    {
        Owner.Y = Y + Cache;
        foreach (var info in Owner.Children) info.Look.Alpha = 0;
    }

    protected override void OnUpdate()
    {
        if (montres != PartieController.etatencart)
        {
            montres = PartieController.etatencart;
            Owner.MoveYTo(montres ? Y : Y + Cache, glisse, Ease.OutBack);
            if (montres) ShowEncartChampis();
        }

        if (nectar == PartieController._quantityElixirJ2 || PartieController.Stop) return;

        if (PartieController._quantityElixirJ2 > nectar) Goutte.Sursauter(1.2f);
        nectar = PartieController._quantityElixirJ2;
        Nectar.Text = nectar.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Beginners learn nothing of the opponent, those who come after them are told what they see.</summary>
    private void ShowEncartChampis()
    {
        SoundManager.CallSound(_IDSon.RedispoChampi, 0.65f);
        switch (Quillvexs_Client.type_de_partie, ParamsPartie.Arene)
        {
            case (TypeDePartie.tutoriel, _) or (TypeDePartie.normal, <= 2): break;
            case (TypeDePartie.normal, <= 5): Espion.Montrer(ShowInfoJoueur2); break;
            default: ShowInfoJoueur2(); break;
        }
    }

    private void ShowInfoJoueur2()
    {
        for (var i = 0; i < Owner.Children.Count; i++) Owner.Children[i].FadeAllTo(1, 0.33f).After(0.3f * (i + 1));
    }
}
