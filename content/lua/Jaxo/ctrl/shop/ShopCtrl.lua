-- The general store: what is new, goods for oil on the first page, and goods for money on the second.

local Shop = require "Jaxo/model/Shop"
local T = require("service/Language").Text

local dialog = {}
ShopCtrl = dialog

function dialog.GetPanelName() return "shop/Shop", "shop" end

--- A drag to the side turns the page, others scroll it.
local function turn(drag)
  local way = drag.Position - drag.PressPosition
  if math.abs(way.x) > math.abs(way.y) then LuaUtil.PassBeginDrag(drag, dialog.pages.Object) end
end

function dialog.Awake(lb)
  lb:AddClick(dialog.back, function() UIController.Close("shop/Shop") end)
  lb:AddClick(dialog.forOil.gameObject, function() dialog.pages:pageTo(0) end)
  lb:AddClick(dialog.forMoney.gameObject, function() dialog.pages:pageTo(1) end)
  dialog.pages.OnPageChanged = dialog.ShowPage
  dialog.goodsView.onScroll, dialog.chargesView.onScroll = turn, turn
end

function dialog.OnCreate()
  dialog.Hears(Player.changed, dialog.Show)
  dialog.Hears(Shop.changed, dialog.Show)
  dialog.Hears(Shop.refused, dialog.TellRefused)
  local charges = ConfigAsset.GetAll("SupermarketChargeConfig")
  local cards = dialog.charges:UpdateItems(#charges)
  for i, charge in ipairs(charges) do cards[i - 1].self:Show(charge) end -- lists of the client begin at 0
  dialog.pages:pageTo(0)
  dialog.shownNews = nil
  dialog.Show()
  Shop.Load()
  dialog.Hears("end.of.init.user.data", Shop.Load) -- the server is back
end

function dialog.ShowPage(page)
  dialog.forOil.lit:SetActive(page == 0)
  dialog.forMoney.lit:SetActive(page == 1)
end

function dialog.Show()
  dialog.oil.text = tostring(Player.Oil())
  local cards = dialog.goods:UpdateItems(#Shop.goods)
  for i, thing in ipairs(Shop.goods) do cards[i - 1].self:Show(thing) end
  dialog.ShowNews()
end

--- The pictures come some time after the first visit has begun.
function dialog.ShowNews()
  if dialog.shownNews == #Shop.news then return end
  dialog.shownNews = #Shop.news
  dialog.waiting:SetActive(#Shop.news == 0)
  local slides = dialog.pictures:UpdateItems(#Shop.news)
  for i, texture in ipairs(Shop.news) do slides[i - 1].self:Show(texture) end
  dialog.carousel:Init()
  dialog.carousel:Select(0)
end

function dialog.TellRefused() MessageBox.ShowLableTips(T("灯油不够了，去灯塔里收一些吧")) end
