using Material.Icons;

namespace App.Core.Businesses;

/// <summary>Gives a business another name.</summary>
public sealed class BusinessRenameWindow : WindowView
{
    private readonly Button m_Close, m_RandomName, m_Rename;
    private readonly TextField m_NameField;
    private readonly Image m_Pencil;
    private BusinessRenameController m_Names = null!;
    private IBusiness m_Business = null!;
    private string m_PrevName = "";

    public BusinessRenameWindow()
    {
        Kit.Window(Node.Named("BusinessRenameWindow"),
            Kit.Text(Look.Title).Says("business", "business/rename"),
            out m_Close,
            NameRow.Of(out m_NameField, out m_Pencil, out m_RandomName),
            Kit.Button(out m_Rename, ButtonStyle.Brand, icon: MaterialIconKind.Pencil).Named("Rename").Says("business", "business/rename"));
        m_NameField.MainButton = m_Rename;
    }

    public void Init(BusinessRenameController names)
    {
        m_Names = names;
        m_Close.OnClick.ReplaceAll(Close);
        m_RandomName.OnClick.ReplaceAll(RandomName);
        m_Rename.OnClick.ReplaceAll(Rename);
    }

    /// <summary>The player can write at once.</summary>
    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (isActive) m_NameField.TakeKeyboard();
    }

    public void UpdateInterface(IBusiness business)
    {
        (m_Business, m_PrevName) = (business, business.GetDisplayName());
        m_NameField.Text = m_PrevName;
        m_Pencil.Color = business.GetColor();
        m_Rename.Node.Filled(new Fill(business.GetGradientColor().Color1, business.GetGradientColor().Color2, 0));
    }

    public void RandomName() => m_NameField.Text = m_Names.GetRandomName(m_Business.Category);

    public void Rename() => RunOnce(() =>
    {
        var name = m_NameField.Seen;
        if (name == "" || name == m_PrevName) Close();
        else EventManagerWithContextClean.Trigger<BusinessRenameSignal, BusinessRenameInfo>(new BusinessRenameInfo(m_PrevName, name, m_Business));
    });
}
