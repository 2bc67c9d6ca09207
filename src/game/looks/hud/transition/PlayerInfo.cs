/*
 * Draws one side's player and carries it from the shutters before the match to the result after
 * it. LayOut gives the starting look and Show fills in the data; at the end PrepareEnd swaps the
 * queen's mood and empties the towers while the player is invisible, and Shutters fades it in
 * again. ShowTowers reveals the row that AffichageToursRemplies fills one by one. RiseOnIsland
 * finally moves, scales and brings up the island, whose fighters must have been prepared before.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>A player on a shutter: queen and name; before the match clan and cups, after it the towers taken.</summary>
public sealed class PlayerInfo : Element
{
    private const float towerInterval = 0.25f, towersY = -150;

    private static readonly string[] towerImages = ["duel/tower-bronze", "duel/tower-silver", "duel/tower-gold"];

    private readonly string color;
    private readonly Image queen = new("", "queen") { Size = new(240), Position = new(0, 60) };
    private readonly Label nameLabel = MatchHud.CreateLine("", 42, width: 320);
    private readonly Label clan = MatchHud.CreateLine("", 26, width: 320);
    private readonly Label cupsLabel = new("", 32, "cups") { X = 20 };
    private readonly Crest crest = new() { Scale = new(0.5f) };
    private readonly Element beforeMatch = new("start");
    private readonly Element towers = new("towers");
    /// <summary>
    /// Lies inside the empty towers, in the order bronze, silver, gold, so that index 0 is the
    /// first one taken.
    /// </summary>
    private readonly Image[] takenTowers = new Image[towerImages.Length];

    public PlayerInfo(bool isMine) : base(isMine ? "me" : "opponent")
    {
        color = isMine ? "blue" : "red";
        queen.Add(new Sway { Period = 0.8f, Phase = isMine ? 0 : 0.5f, Travel = new(0, 9), Stretch = new(-0.02f, 0.03f) });
        nameLabel.Y = -72;
        clan.Y = -112;
        clan.Style = TextStyle.Title with { Color = Palette.LightGold };
        crest.Position = new(isMine ? -135 : 135, 20);
        beforeMatch.Add(crest);
        beforeMatch.Add(clan);
        beforeMatch.Add(new Image("frames/counter")
        {
            Fill = Fill.Sliced,
            Size = new(170, 58),
            Y = -162,
            Contents = { cupsLabel, new Image("ui/trophy") { Size = new(62), X = -68 } },
        });
        for (var i = 0; i < takenTowers.Length; i++)
        {
            takenTowers[i] = new(towerImages[i]) { Size = new(72, 90) };
            // The offset centres exactly three towers, at -78, 0 and 78. A fourth image would need
            // another formula.
            towers.Add(new Image("duel/tower-empty") { Size = takenTowers[i].Size, X = (i - 1) * 78, Contents = { takenTowers[i] } });
        }

        foreach (var element in (Element[])[beforeMatch, Island, queen, nameLabel, towers]) Add(element);
    }

    public QueenIsland Island { get; } = new();

    public void Show(ParamsPartieJoueur player) =>
        Show(player.nom_joueur, player.nom_clan, player.logo_fond, player.logo_icone, player.coupes);

    public void Show(string playerName, string? clanName, int background, int icon, int cups)
    {
        nameLabel.Text = playerName;
        clan.Text = clanName ?? "";
        cupsLabel.Text = cups.ToString(CultureInfo.CurrentCulture);
        // Without a clan the line above is empty, so the cups move up from -162 to -136 to close
        // the gap. The parent is the counter frame from the constructor.
        cupsLabel.Parent!.Y = clan.Text == "" ? -136 : -162;
        crest.Show(background, icon);
        crest.Active = background != 0;
    }

    public void RefreshTexts()
    {
        foreach (var label in (Label[])[nameLabel, clan])
        {
            // The detour through an empty text makes the second assignment a real change, even
            // though the words stay the same.
            var text = label.Text;
            label.Text = "";
            label.Text = text;
        }
    }

    /// <summary>Resets the player to how it looks before a match, at the given place.</summary>
    public void LayOut(Vector2 place)
    {
        // Undoes what PrepareEnd and RiseOnIsland leave behind, but stops no running animation.
        // Shutters.Open does that first; otherwise an old move could go on from the new place.
        Position = place;
        Scale = Vector2.One;
        Look.Alpha = 1;
        queen.Source = $"duel/queen-{color}-happy";
        beforeMatch.Active = true;
        towers.Look.Alpha = 0;
        towers.Y = towersY;
        Island.Hide();
    }

    public void PrepareEnd(bool isHappy)
    {
        Look.Alpha = 0;
        queen.Source = $"duel/queen-{color}-{(isHappy ? "happy" : "sad")}";
        beforeMatch.Active = false;
        foreach (var takenTower in takenTowers) takenTower.Active = false;
    }

    public void ShowTowers() => towers.FadeAllTo(1, 0.15f);

    public void HideTours() => towers.FadeAllTo(0, 0.15f);

    /// <summary>Her island rises, and she grows. Towers that are still shown make room for it.</summary>
    public void RiseOnIsland(Vector2 place, float size, float duration)
    {
        this.MoveTo(place, duration, Ease.OutCubic);
        this.ScaleTo(size, duration, Ease.OutCubic);
        // The towers are scaled along with the player, so the target is divided by the size to
        // land level with the first reward row. With place.Y 143 and size 1.08 it is (-120 - 143)
        // / 1.08, about -243.5, and 143 - 243.5 * 1.08 is -120 again. The size must not be zero.
        towers.MoveYTo((MatchRewards.FirstRowY - place.Y) / size, duration, Ease.OutCubic);
        Island.Emerge();
    }

    public void AffichageToursRemplies(int stars, float delay)
    {
        // More stars than towers are cut off, and zero or fewer fill nothing. A delay of 0.5 s
        // fills them at 0.5, 0.75 and 1 s.
        for (var i = 0; i < Math.Min(stars, takenTowers.Length); i++)
        {
            // The callback runs after the loop, when i has moved on, so it needs this copy instead
            // of the index.
            var tower = takenTowers[i];
            new Sequence(tower).Pause(delay + i * towerInterval).Call(() => DoAffTour(tower)).Start();
        }
    }

    private static void DoAffTour(Image tower)
    {
        tower.Active = true;
        tower.Scale = new(1.5f);
        tower.Look.Alpha = 0;
        tower.Look.Flash = 0.845f;
        tower.ScaleTo(1, 0.225f, Ease.InQuad);
        tower.FadeAllTo(1, 0.19f);
        // The flash holds while the tower drops into place and is gone at 0.29 s, shortly after
        // the landing at 0.225 s.
        tower.Animate(static it => it.Look.Flash, static (it, flash) => it.Look.Flash = flash, 0, 0.225f).After(0.065f);
        SoundManager.CallSound(_IDSon.TourEndGame, 0.65f);
    }
}
